/*
 * Builds the sections on gains, on room for items and on what the account can hold. The totals
 * from the server include what subscriptions add, so several rows subtract that part again with
 * the help of PayingCourseInfo. InventoryExtendCreate chooses between Room, which gives one row
 * for each kind of room, and RoomBySources, which splits them by origin. RoomBySources also reads
 * buffExListResponse, so that reply must be set before the section is built.
 */
using static StringTable.TableData;

// Bonuses on gains such as experience, and on the size of bag, storage and cases (containers whose items give bonuses).
public partial class CorrectionEffectCellListContentViewController
{
    // Maximum number of slots that a player can add to a case.
    static int Growth(string name) => Constants.caseExtendMax(name) - Constants.caseDefaultSize(name);

    /// <summary>
    /// These gains are fractions like the other rates: an addExpRate of 0.5 is shown as 50.00%. No
    /// limits are passed for them.
    /// </summary>
    void BoostBuffCreate(BuffAffectInfo total) => AddSection(CorrectionEffectUI110, hasLimits: true,
    [
        Share(CorrectionEffectUI21, "up_exp", total.addExpRate),
        Share(CorrectionEffectUI22, "up_jobexp", total.addJobExpRate),
        Share(CorrectionEffectUI23, "up_drop", total.addItemDropRate),
        Share(CorrectionEffectUI99, "CoinG", total.addSellBonusRate),
    ]);

    /// <summary>
    /// The version decides only about the rows for bag and storage; the rows for cases follow in
    /// both layouts. Version compares part by part and a missing part counts as lower than 0, so a
    /// plain 1.0 is below 1.0.0 and still leads to Room.
    /// </summary>
    void InventoryExtendCreate(BuffAffectInfo total) => AddSection(CorrectionEffectUI111, hasLimits: true,
    [
        .. Constants.adjustmentListViewVer >= new Version(1, 0, 0) ? RoomBySources(total) : Room(total),
        Whole(CorrectionEffectUI91, "", total.addCrystalCaseFrame, Growth("Crystal")),
        Whole(CorrectionEffectUI92, "", total.addElementCaseFrame, Growth("Element")),
        Whole(CorrectionEffectUI93, "", total.addResistCaseFrame, Growth("BadStatusResist")),
        Whole(CorrectionEffectUI94, "", total.addPetBoxFrame, Constants.petExtendMax),
        Whole(CorrectionEffectUI95, "", total.addPetCaseFrame, Growth("Pet")),
    ]);

    Row[] Room(BuffAffectInfo total)
    {
        // Part of these bonuses comes from subscriptions. That part is only subtracted if the player has all monthly subscriptions.
        var courses = AccountInfo.inst.user_course_types;
        // This must run before the rows are built, since all amounts subtracted below, also those
        // in BagPiles and GaragePiles, are looked up with the changed value.
        if (!PayingCourseInfo.IsCouseType_All_(courses))
            courses = 0;
        return
        [
            Whole(CorrectionEffectUI26, "", total.addBagWeight - PayingCourseInfo.GetBagLimitWeightAddValue(courses), Constants.bagWeightExtendMax),
            Whole(CorrectionEffectUI88, "", total.addBagFrame - PayingCourseInfo.GetBagFrameAddValue(courses), Constants.bagLimitExtendMax),
            BagPiles(CorrectionEffectUI89, total, courses),
            Whole(CorrectionEffectUI90, "", total.addGarageFrame, Constants.garageLimitExtendMax),
            GaragePiles(CorrectionEffectUI104, total, courses),
        ];
    }

    // Each source, such as subscriptions and boosts, has its own rows.
    Row[] RoomBySources(BuffAffectInfo total)
    {
        // Here the subscriptions count even if the player has only some of them, because their
        // share is shown in rows of its own and not just taken away.
        var courses = AccountInfo.inst.user_course_types;
        // Used twice, so that the two rows for weight add up to the total. If addBagWeight is 700
        // and subscriptions give 200, the rows show 200 and 500.
        var weight = PayingCourseInfo.GetBagLimitWeightAddValue(courses);
        // Slots of the bag need no subtraction, unlike its weight: addBagFrameExtend and
        // addBagFrameExtendEx are already separate fields. The order of the rows keeps the sources
        // of one kind of room together.
        return
        [
            Whole(CorrectionEffectUI200, "", weight),
            Whole(CorrectionEffectUI201, "", total.addBagWeight - weight, Constants.bagWeightExtendMax),
            Whole(CorrectionEffectUI202, "", PayingCourseInfo.GetBagFrameAddValue(courses)),
            Whole(CorrectionEffectUI203, "", total.addBagFrameExtend, Constants.bagLimitExtendMax),
            Whole(CorrectionEffectUI204, "", total.addBagFrameExtendEx, Constants.bagLimitExExtendMax),
            Whole(ItemBagMenuUI3, "", BuffEffectTotal(BuffExElement.BuffExEffectType.BagAdd)),
            Whole(CorrectionEffectUI205, "", 0),
            Whole(CorrectionEffectUI206, "", total.addGarageFrame, Constants.garageLimitExtendMax),
            Whole(CorrectionEffectUI207, "", 0, Constants.garageLimitExExtendMax),
            Whole(CorrectionEffectUI208, "", PayingCourseInfo.GetBagItemStackAddValue(courses)),
            BagPiles(CorrectionEffectUI209, total, courses),
            Whole(CorrectionEffectUI210, "", PayingCourseInfo.GetGarageItemStackAddValue(courses)),
            GaragePiles(CorrectionEffectUI211, total, courses),
        ];
    }

    /// <summary>
    /// The default is subtracted from both the value and the limit, so that both count from the
    /// same start. With a total of 150, 30 from subscriptions, a default of 20 and a maximum of
    /// 120, the row shows 100 of 100.
    /// </summary>
    Row BagPiles(StringTable.TableData label, BuffAffectInfo total, int courses) =>
        Whole(label, "", total.addBagItemStack - PayingCourseInfo.GetBagItemStackAddValue(courses) - Constants.bagStackDefaultExtend,
            Constants.bagStackExtendMax - Constants.bagStackDefaultExtend);

    /// <summary>
    /// Same calculation as BagPiles, with the values for storage. Change both together if the
    /// meaning of the default changes.
    /// </summary>
    Row GaragePiles(StringTable.TableData label, BuffAffectInfo total, int courses) =>
        Whole(label, "", total.addGarageItemStack - PayingCourseInfo.GetGarageItemStackAddValue(courses) - Constants.garageStackDefaultExtend,
            Constants.garageStackExtendMax - Constants.garageStackDefaultExtend);

    /// <summary>
    /// One boost can have several effects, so all effects of all active boosts are put in one
    /// sequence before those of the wanted type are added up. Without a match the sum is 0, and
    /// Whole then normally leaves the row out.
    /// </summary>
    int BuffEffectTotal(BuffExElement.BuffExEffectType type) =>
        (buffExListResponse!.BuffEx ?? []).SelectMany(boost => GlobalResources.instance.buffExData.Find(boost.id))
            .Where(effect => effect.effect_type == type).Sum(effect => effect.effect_value);

    /// <summary>
    /// The section stays visible even if all its rows are left out. A player with all monthly
    /// subscriptions has 1 taken off addAvatarAccCap: 3 is shown as 2, and 1 becomes 0, which drops
    /// the row.
    /// </summary>
    void AccountExtendCreate(BuffAffectInfo total) => AddSection(CorrectionEffectUI112, hasLimits: true,
    [
        Whole(CorrectionEffectUI96, "", total.addCharacterCap),
        Whole(CorrectionEffectUI105, "", total.addMyRoomSpecialSlot),
        Whole(CorrectionEffectUI97, "", total.addEquipAccCap),
        Whole(CorrectionEffectUI98, "", total.addAvatarAccCap - (PayingCourseInfo.IsCouseType_All_(AccountInfo.inst.user_course_types) ? 1 : 0)),
    ], isAlwaysShown: true);
}
