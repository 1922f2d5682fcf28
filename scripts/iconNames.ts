/**
 * The app's icon names and the pictures of Tabler's set that stand for them: `name=picture`, or the name alone when
 * both are equal; `/f` takes the filled picture, `#…` draws it in this ink in both themes.
 */
export const svgIconNames = `
  access-management=user-key account=user-circle accounting=calculator activities=activity address=map-pin
  alert-circle all-accounts=list-details android=brand-android announcement=speakerphone arrow-back=arrow-left
  arrow-forward=arrow-right attachment=paperclip bag=basket balance=scale bank-add=building-plus bank=building-bank
  bank-off=building-off bank-plus=building-plus bank-transfer=arrows-exchange bank-transfer-in=transfer-in
  bank-transfer-out=transfer-out barcode biometrics=fingerprint book-keeping=notebook business-add=building-plus
  business=building-store business-info=building-question business-settings=building-cog calendar camera
  campaigns=speakerphone card-cancel=credit-card-off card-info=credit-card card-request=credit-card-hand
  card-to-card=credit-card-pay cash cash-flow=arrows-up-down catalog-design=palette catalog-item-add=tag-plus
  catalog-item=tag catalog-settings=settings category chat-bot=robot chat=message-circle check-book=file-pencil
  check-box-blank=square check-box=square-check check-circle=circle-check check chevron-back=chevron-left
  chevron-circle-back=circle-chevron-left chevron-circle-down=circle-chevron-down
  chevron-circle-forward=circle-chevron-right chevron-circle-up=circle-chevron-up chevron-down
  chevron-forward=chevron-right chevron-up circle client-add=user-plus client-edit=user-edit client-groups=users-group
  client-remove=user-minus client-search=user-search clients=users close=x closing-balance=book-off coa=binary-tree
  color-palette=palette connect-app=plug-connected contact-point=address-book contacts=address-book copy
  credit-note=receipt-refund crm=user-heart custom-field=forms customer-club=user-star customer-club-invite=mail-star
  dashboard=layout-dashboard debitor-creditor=arrows-left-right delete-circle=circle-minus delete=trash
  destination-deposit=bookmark details=list-details devices doodle=scribble
  dots-horizontal-circle=dots-circle-horizontal dots-horizontal=dots dots-vertical download
  drag-handle=grip-horizontal dynamic-second-pin=device-mobile-message e-catalog=book-2 edit-circle edit=pencil
  envelope-delete-all=mail-off envelope-delete=mail-x estimate-change-request=file-diff estimate=file-description
  excel-file=file-spreadsheet export=file-export eye eye-dropper=color-picker eye-off facebook=brand-facebook
  file-remove=file-x filter financial-year-add=calendar-plus financial-year=calendar-stats first-pin=password gift
  gl-history=history hamburger=menu-2 hand-stop home hourglass image=photo image-export=photo-share inbox
  info=info-circle instagram=brand-instagram integration=puzzle inventory=building-warehouse invite=user-share
  invoice-add=file-plus invoice=file-invoice invoice-void=file-off ios=brand-apple item-add=package-import
  item=package item-disposable=package-off item-options=adjustments item-purchase-info=shopping-cart-question
  item-remove=package-off item-search=zoom-scan item-variations=versions items=packages journal-add=book-upload
  journal=book key-plus=key label-add=tag-plus label=tag labels=tags language like=thumb-up link-add=link-plus link
  link-export=link-share link-open=external-link location=map-pin logout mark-pending=progress mark-rejected=ban
  message-send=send minus-circle=circle-minus/f minus-circle-mono=circle-minus minus-square-o=square-minus
  mobile=device-mobile money-arrow-left-add=cash-plus money-arrow-left=cash-move-back money-arrow-right-add=cash-plus
  money-arrow-right=cash-move night-mode=moon opening-balance=book-2 owner=crown packing-slip=file-text
  payment-add=cash-plus payment-methods-add=credit-card-pay payment-methods=credit-card
  payment-methods-mono=credit-card#9e9e9e pdf=file-type-pdf pdf-export=file-type-pdf pending=hourglass
  petty-cash=coins phone pin-off-outline=pinned-off pin-outline=pin play=player-play/f plus-circle=circle-plus/f
  plus-circle-mono=circle-plus plus plus-square-o=square-plus preferences=adjustments-horizontal
  profit-loss=chart-line purchase-invoice=shopping-cart qr-code=qrcode report reserve-date-time=calendar-time
  return-invoice=receipt-refund rfi-customer=user-question safe=lock-square safety=shield-check sales=chart-bar search
  send settings-save=settings-check share shipping-address=truck square-x staff-add=user-plus staff=id-badge-2
  staff-management=users-group star=star/f star-outline=star statement-add=file-plus static-second-pin=lock-password
  stats=chart-pie stopwatch subdirectory-arrow-left=corner-down-left subdirectory-arrow-right=corner-down-right
  support=headset tafsili-report=report-search task-add=checklist tasks=list-check tax=receipt-tax
  telegram=brand-telegram template tip=bulb transfer-amount=cash-move transfer=arrows-transfer-up-down
  transfer-down=arrow-down transfer-up=arrow-up trending-down trending-flat=arrow-narrow-right trending-up
  truck-delivery-outline=truck-delivery twitter=brand-twitter website=world whatsapp=brand-whatsapp wrench=tool
  zoom=zoom-in edit-circle-black=edit-circle#000000
`;

/** The names that only `AppIcon` knows. */
export const moreIconNames = `
  alert-circle-red=alert-circle#E44E4E appointment=calendar-time archive arrow-left arrow-right bag-fill=basket/f
  bank-transfer-external=arrows-exchange-2 basic-info=info-square bell bill-payment=receipt card=credit-card
  catalog-article=article catalog-box-left=layout-list catalog-grid=layout-grid catalog-pencil=pencil
  catalog-setting=settings check-box-checked=square-check/f check-box-empty=square check-management=checkup-list
  chevron-left chevron-right client-business-outline=briefcase-2 client-business=briefcase-2/f
  client-individual-outline=user client-individual=user/f clock close-circle-red=circle-x#E44E4E close-circle=circle-x
  coin-receive=cash-plus coin-spent=cash-minus connected-deposits=file-text contact-points=address-book
  copy-outline=copy crm-group=users-group delivery-green=truck-delivery#7CC142 delivery-grey=truck-delivery#9e9e9e
  delivery-note=file-delta delivery-yellow=truck-delivery#F1B836 deposit=wallet enable-sms=message-check
  event-link-green=calendar-event#7CC142 expense=cash-minus full-screen-exit=minimize full-screen=maximize group-payment=users-plus income=cash-plus
  link-event-fill=calendar-event/f link-event=calendar-event link-pay-fill=cash-banknote/f link-pay=cash
  link-product-fill=basket/f link-product=basket lock merva=building-bank minus-square=square-minus
  options=adjustments pay-catalog=book-2 pay-invoice=receipt payment-green=cash#7CC142 payment-grey=cash#9e9e9e
  pause=player-pause/f payment-link-green=cash#7CC142 payment-yellow=cash#F1B836 plus-square=square-plus pos=device-landline-phone
  product-link-green=basket#7CC142 product-outline=package product=package profile=user-circle
  read-announcement=mail-opened refresh reject=circle-x scan service-outline=tools service=tools settings
  star-gold=star/f#F1B836 tab-accounting-fill=calculator/f tab-accounting-outline=calculator
  tab-bank-fill=credit-card/f tab-bank-outline=credit-card tab-dashboard-fill=layout-dashboard/f
  tab-dashboard-outline=layout-dashboard tab-ipg-fill=device-mobile/f tab-ipg-outline=device-mobile
  tab-shop-fill=basket/f tab-shop-outline=basket temporary-balance=book-download
  triangle-alert-red=alert-triangle#E44E4E triangle-alert-yellow=alert-triangle#F1B836 user-fill=user/f
`;

export const glyphNames = 'calendar/f chevron-back=caret-left/f chevron-forward=caret-right/f label=tag/f';
