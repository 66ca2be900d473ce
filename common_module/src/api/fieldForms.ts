/**
 * The form of each field that the app reads from outside, by its name: see `readFields`. A name
 * holds for all services, so one that has several forms belongs under `any`, wholly or in one
 * place (`owner.name`). Flags need no entry.
 */
const NAMES = {
  /** A number counts as its digits. */
  text: `
    Accept-Language accept-language access_token actionType active_icon_url address_1 address_detail
    address_formatter addressName addressType adminDescription adminstrative_fee_type aliasName
    App-Version approve_status appsflyer_event attachment_url avatar_square background_image
    bank_account bank_code bank_logo bank_name bankCode bankName batch_name bca_virtual_account
    beneficiary_name berthingDate booking_step_1_background_image_url booking_tracking_code
    bookingCutOffTime bp breakTimeTextCode business_name business_service_phone_number carrier_name
    categoryKey city cityName closingDate closingTime cod_note cod_pod commodity commodityName
    company_name contact_name contact_phone contact_type contactDialCode contactName contactPhone
    contactPhoneNumber content contentType country_code countryCode coverage currency
    current_country_code currentPaymentInfo currentVirtualAccountNumber customer_phone
    customer_service_phone_number customer_type customerCurrency customerPhone cyAddress cyName
    data_type default_center_lat_lng default_note description dialCode discount_code_info
    discount_invalid_message display_fees display_fees_without_currency document_content_type
    document_file_name document_url driver_image_url driver_name driver_note driverNote
    earliestTimeAtDepot email en encoded_polyline error_message errorMessage etb event eventName
    explain_topup_and_adminstrative_fee_link failed_delivery_reason fcmToken fileName first_name
    first_time_discount_message fleet_partner_name follow_token format_fee_by_country from
    ftl_status full_day_megazone_blog_link handlingName handlingUnitName headerStatus headerTitle
    heading highlight_color highlight_text host hyperlink hyperlink_text hyperlink_url icon icon_url
    iconUrl iconUrlActive image_position image_url imageUrl imgObjectKey inactive_icon_url infoLink
    instructionDownloadUrl instructionFileName invited_email islandName item_type job_order_number
    jsonAddress key kvln_maps_trial_usecase_name label last_name lastTimeAtDepot licencePlate
    link_text link_url local location_name locationDetail logoURL logoUrl long_name
    longhaul_description longName maritime_ph_jotform_link message message_type method
    minAmountValueText module moe_event name name_on_mobile name_on_pricing_list name_on_webapp
    navigationFromModule next_page non_bp note notes notificationEventName oldPassword paidBy
    payment_changed_price_status payment_info payment_type paymentServiceText paymentStatus
    phone_number phoneNumber photo_url picName picPhoneNumber place_id placeId plate_number pod_note
    popup_icon_s1_url popup_icon_url popup_type portName portNameId postal_code previous_page
    pricing_method primaryText privacy_policy_link provider providerName reason recipient_avatar
    recipient_name recipient_name_original recipient_phone recipient_short_url referenceCode
    referral_code refundTo reimbursement_name reimbursement_status reimbursement_type replaceKey
    review route_optimization_usecase_by_threshold s3Key scheduleDate scheduleDay scheduleTime
    screen selectedLanguage serviceFeeType serviceName serviceType serviceTypeDetail serviceTypeName
    serviceTypeTextWithKey short_name shortName signature_url stack stackName staffEmail staffName
    statusValue sub_account_name sub_text subtext subTitle subTitleKey target text textCode
    time_zone timeType tippingPaymentServiceText tippingSubtext title to tooltip
    top_view_icon_url_customize topUp topViewIconUrl tracking_url truckMake uri url urlLink urlText
    vehicle_brand_name vehicle_color vehicle_make vehicle_model vehicle_type_name vesselArrival
    vesselDeparture vesselName visitor_id voyage_number voyageNumber wentFrom xPath`,

  /** A text, but for the few answers that have a record of known fields there. */
  textOrRecord: `
    address phone`,

  /** A text with plain digits counts as its number; one that is written otherwise stays. */
  number: `
    adminFee adminstrative_fee_value after_hour_service_fees bearing bookings_count
    buffer_time_for_pick_time_single business_credit_amount carge_height carge_length carge_width
    cash_back_amount cash_back_credit_amount cashback_credit_used cod_invoice_fees cod_pod_fees
    company_type_discount credit_used current_stage currentPaymentAmount
    customer_maximum_cap_per_location cyLat cyLong discount_amount distance_fees distanceFees
    estimated_working_time extent_pickup_time extraLoadingServicesFee extraServiceFees fee fees
    free_reimbursement_max_cap free_value full_day_selected_amount full_day_working_time
    last_known_position_bearing last_known_position_lat last_known_position_lng lat latitude lng
    longitude max_cap max_topup_value maximum_pickup_time_days min_topup_value minimum_amount
    minimum_pickup_time_fullday minimum_pickup_time_longhaul minimum_pickup_time_schedule
    my_locations_maximum_items_to_copy my_locations_reminder_large_copy number_driver_timeout
    oceanAndLandFreight oceanLandFreightFee onlinePaymentServiceFee original_transit_time
    out_of_service_area_fee over_waiting_time_intracity paid_amount
    paid_reimbursement_confirmation_timeout_after parking_fees parking_tolls payment_refund_fee
    payment_service_count payment_service_fee penalty_fee per_page rating ratio refund_to_wallet
    reimbursementFee remaining_payment round_trip_discount_amount selectedAmount sellingRate
    sending_eta_sms_period sendingEtaPeriod settlements_amount signature_updated_at subtotal
    surcharges_adjustments surcharges_fees tabSelected timeToReviewChanges tip_payment_service_fee
    tipping_times tolls_fees top_up_to_wallet total total_count total_distance total_fees
    total_working_days totalDuration totalPaid totalPrice transit_time travel_time travelTime
    unit_price unreadNumber vendor_tipping_amount waiting_time_fees waiting_time_minutes
    way_point_fees worst_transit_time`,

  /** Ids, times and others that come as a text or as a number. */
  single: `
    accepted_at accountId allowToEditBookingTime amount area_id arrive_final_destination arrived_at
    arrivedAt arriveFinalDestination assignedTime atStep auto_confirm_at badgeable_relation_id
    badgeable_relation_type batch_id batchId booking_id booking_type bookingID bookingId
    bookingNumber business_account_number_dropping_of_destination cancel_log_id canceled_at
    canceled_status_was canceledAt ceb_waiting_accept_timer closing_time code commodityId company_id
    company_type_id companyId completed_at completedAt completedTime contact_id contractDetailId
    created_at createdAt createdDate cs_finding_driver_timeout_at current_estimate_status
    custom_reimbursement_id customer_id customer_number_dropping_of_destination
    customer_sorry_credit_amount customer_timeout_at customerId cyId date day departure_time
    destinationId deviceInfo discount_id display_level_price display_payment_service_fee_setting
    display_time_type display_total_fees driver_assigned_popup_type driver_id driver_type editBefore
    end_at eta_locations_id eta_within_time expired_at expireTime expireTimeBeforePickup
    extra_requirement_id extra_requirement_pricing_id fleet_partner_id fromTime ftlId
    full_day_megazone_main_radius handlingUnitId headerStatusId height id image index islandId
    itemNo last_drop_off_arrived_at last_offline_time lcl_booking_id length level_price location_id
    locationId masterId maxChargeValueForPercentType minChargeValueForPercentType
    minimal_amount_of_favorite_drivers_to_selection minimumAmountValue mode number object_id
    outerCityPortAreaId page paid_at paidAt payment_method_setting_uuid pickup_time pickupDate
    pickupId portId position quick_choice_id quote_id recently_assigned_driver_id recipient_id
    recovery_status reference_number reference_type reimbursements_timeout_at related_booking_id
    remaining_characters_in_note_fields requestedAt review_changes_timeout_at reviewTimeoutAt
    route_optimization_location_threshold schedule_time selected_amount serviceFee serviceFeeValue
    source staffId stageId start_at state status status_id statusId step stream_id streamId
    sub_account_id time_limit_to_display_no_signal_icon time_type top_view_icon_size total_fee
    totalnmile toTime transaction_id transitTimeEta type unit unitQuantity unPortId
    update_booking_interval updated_at value vehicle_type_id vehicle_type_reimbursement_id
    vehicleTypeId vesk_number vesselId weight width`,

  texts: `
    address_component_booking_card address_component_for_displaying
    address_component_for_displaying_for_popup booking_button_list components_specific_address
    components_validation_1 components_validation_2 enable_round_trip enabled_ewallet
    eta_on_live_tracking_map messages photo_urls route_options_avoid service_type_names
    shorten_address types vehicle_type_names xPathInstructions`,

  textOrTexts: `
    payment_method_for_non_bp`,

  /** Positions: what is looked for among them is a number. */
  numbers: `
    recipient_dropoffs`,

  singles: `
    current_estimate_values extended_list l original_estimate_values outside_list predefined_amounts
    topup_pre_value vehicle_type_reimbursement_ids`,

  records: `
    account_numbers additionalServices address_components addressComponents addresses appliedEvents
    booking_attachments booking_badges booking_extra_requirements
    booking_extra_requirements_negative_position breakTime cod_photos cod_popup_content combinations
    cs_working_hours custom custom_reimbursements custom_reimbursements_info
    customer_service_phone_numbers electronicPodDocuments extra_requirement_locations
    failed_delivery_photos footnotes itemAttachmentFiles items joined_companies main_services.body
    onlinePaymentFeeAdditionalServices parking pod_photos popup_items popups predictions pricings
    proof_of_delivery_photos proofPhotos quick_choices reimbursements results schedules stages
    textItems time_type_explanations tolls transactions vehicle_attributes_array vehicle_types
    vehicles vesselScheduleGroups vesselScheduleInfos waiting_time what_new.body workTimes`,

  /** Records in a list, which may stand under `data`. */
  wrapped: `
    company_badges extra_requirements extra_requirements_negative_position vehicle_type_badges`,

  /** As above. One that cannot be read stays as an empty one: without it the route would be another. */
  stops: `
    destinationAddresses location_reimbursements locations`,

  /** Records under keys that are data themselves. */
  map: `
    driver_preference_blog_link dynamic_texts pickupWindows`,

  /** Records, and names that have several forms: only the fields inside them are read. */
  any: `
    account action allow_none_option_pricing_list assign_driver_booking attachment bankInfo
    berthingPort blockingTime booking booking_tracking brisel_stage cashback_wallet company
    company_settings contact contractData credit_amount credit_wallet current_vehicle
    custom_reimbursements.popups customer data demand_adjustment_dynamic_text departDepot departPort
    depot detail distance distance_fee_details driver duration employs fleet fleet_partner
    free_reimbursements front_page ftlRelation full_day_pricing goodsInsurance header isInside
    items.additionalServices joinedCompany kvln_bank_information lcl_depot location long_haul_pickup
    main_services navigationConfig notification object pagination payment paymentMethod
    paymentResultDetails pickup pickupAddress pickupLocation pod_shipping_courier popup port
    preferences_info providerRelation route routes schedule selectedPhone service_type setting
    settings settlement_details special_adjustment_dynamic_text special_settings steps
    sub_account_tag tally_info tc_link textLocale tipping_payment tippingSettings
    tippingTranslations transactionDetail translations truckingData user vehicle vehicle_attributes
    vehicle_type vehicle_type_settings vehicleServiceType vehicleType vendor_tipping_setting
    vessel_info what_new`,
};

/**
 * The group names of `NAMES`, such as 'text' or 'stops'. The type is derived from the keys, so a
 * group added there becomes a form without a second list to keep in step. There is no form for
 * "unknown": a field that stands in no group gets undefined from `formOf`.
 */
export type Form = keyof typeof NAMES;

/**
 * Maps a field name to its form; filled once while the module loads and only read after that.
 * Plain names such as 'latitude' and dotted ones such as 'main_services.body' share the map, which
 * works as long as real field names contain no dot. Names come from outside, and a `Map` has no
 * inherited keys: a field called 'constructor' gives undefined, where a plain object would give a
 * function.
 */
const FORMS = new Map<string, Form>();
/**
 * Holds the field names that have an entry for a particular owner, without that owner: 'body',
 * 'popups' and 'additionalServices'. With it, `formOf` builds and looks up an owner's key for
 * these few names alone and goes straight to the general entry for the others. 'body' is excepted
 * under two owners, `main_services` and `what_new`, and the set keeps it once.
 */
const EXCEPTED = new Set<string>();
// `Object.keys` is typed as plain strings, so the assertion brings back the group names; it holds
// because `NAMES` is a literal of this module. Groups are visited in the order they are written.
// That order would matter for a name listed in two groups: `set` replaces the earlier form without
// an error, so the later group would win. Keep each name in one group, and use a dotted entry for
// an exception.
for (const form of Object.keys(NAMES) as Form[]) {
  // Each list is a text broken over indented lines, so line breaks and runs of spaces count as one
  // separator. Trimming comes first because leading white space would otherwise produce an empty
  // first name. For example, '\n  address phone' gives 'address' and 'phone'. Nothing but white
  // space separates names: a comma would become part of the name beside it, and that field would
  // then not be found. A group left empty would still register one name, the empty text.
  for (const name of NAMES[form].trim().split(/\s+/)) {
    // The key is the entry as written, dot included, so 'items.additionalServices' can be 'any'
    // while 'additionalServices' is 'records'. Case counts as well: 'bookingID' and 'bookingId'
    // are separate entries, as are 'Accept-Language' and 'accept-language', and a new spelling of
    // a known field needs an entry of its own.
    FORMS.set(name, form);
    // Keeps what follows the first dot. In 'main_services.body' the dot is at index 13, so the
    // slice starts at 14 and gives 'body'. An entry names one owner and one field: 'a.b.c' would
    // be kept as 'b.c', which a field called 'c' would not match, so an exception can't be tied to
    // a longer path.
    if (name.includes('.')) EXCEPTED.add(name.slice(name.indexOf('.') + 1));
  }
}

/**
 * Looks for the owner's own entry first and then for the general one. 'popups' is 'any' when its
 * owner is 'custom_reimbursements' and 'records' under other owners, where the first lookup finds
 * nothing. 'body' has no general entry, so outside `main_services` and `what_new` the result is
 * undefined, as for a name that isn't listed at all; callers have to expect that. `||` can serve
 * as the fallback because a form is a non-empty text, so only a missing entry is falsy. `owner` is
 * the bare name of the enclosing field, not a path.
 */
export const formOf = (name: string, owner: string) =>
  (EXCEPTED.has(name) && FORMS.get(`${owner}.${name}`)) || FORMS.get(name);
