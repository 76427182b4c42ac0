using static StringTable.TableData;

// What the character gains, and how much it can keep.
public partial class CorrectionEffectCellListContentViewController
{
    static int Limit(string constKey, string? without = null) => Constants.GetValue(constKey, 0) - (without is null ? 0 : Constants.GetValue(without, 0));

    void BoostBuffCreate(BuffAffectInfo total) => AddSection(CorrectionEffectUI110, hasLimits: true,
    [
        Share(CorrectionEffectUI21, "up_exp", total.addExpRate),
        Share(CorrectionEffectUI22, "up_jobexp", total.addJobExpRate),
        Share(CorrectionEffectUI23, "up_drop", total.addItemDropRate),
        Share(CorrectionEffectUI99, "CoinG", total.addSellBonusRate),
    ]);

    void InventoryExtendCreate(BuffAffectInfo total) => AddSection(CorrectionEffectUI111, hasLimits: true,
    [
        .. Constants.adjustmentListViewVer >= new Version(1, 0, 0) ? RoomBySources(total) : Room(total),
        Whole(CorrectionEffectUI91, "", total.addCrystalCaseFrame, Limit("CrystalCaseLimitExtendMax", without: "CrystalCaseDefaultSize")),
        Whole(CorrectionEffectUI92, "", total.addElementCaseFrame, Limit("ElementCaseLimitExtendMax", without: "ElementCaseDefaultSize")),
        Whole(CorrectionEffectUI93, "", total.addResistCaseFrame, Limit("BadStatusResistCaseLimitExtendMax", without: "BadStatusResistCaseLimitBase")),
        Whole(CorrectionEffectUI94, "", total.addPetBoxFrame, Limit("PetExtendMax")),
        Whole(CorrectionEffectUI95, "", total.addPetCaseFrame, Limit("PetCaseLimitExtendMax", without: "PetCaseDefaultSize")),
    ]);

    Row[] Room(BuffAffectInfo total)
    {
        // Single courses count as the player's own.
        var courses = AccountInfo.inst.user_course_types;
        if (!PayingCourseInfo.IsCouseType_All_(courses))
            courses = 0;
        return
        [
            Whole(CorrectionEffectUI26, "", total.addBagWeight - PayingCourseInfo.GetBagLimitWeightAddValue(courses), Limit("BagWeightExtendMax")),
            Whole(CorrectionEffectUI88, "", total.addBagFrame - PayingCourseInfo.GetBagFrameAddValue(courses), Limit("BagLimitExtendMax")),
            BagPiles(CorrectionEffectUI89, total, courses),
            Whole(CorrectionEffectUI90, "", total.addGarageFrame, Limit("GarageLimitExtendMax")),
            GaragePiles(CorrectionEffectUI104, total, courses),
        ];
    }

    // What courses and boosts give has rows of its own.
    Row[] RoomBySources(BuffAffectInfo total)
    {
        var courses = AccountInfo.inst.user_course_types;
        var weight = PayingCourseInfo.GetBagLimitWeightAddValue(courses);
        return
        [
            Whole(CorrectionEffectUI200, "", weight),
            Whole(CorrectionEffectUI201, "", total.addBagWeight - weight, Limit("BagWeightExtendMax")),
            Whole(CorrectionEffectUI202, "", PayingCourseInfo.GetBagFrameAddValue(courses)),
            Whole(CorrectionEffectUI203, "", total.addBagFrameExtend, Limit("BagLimitExtendMax")),
            Whole(CorrectionEffectUI204, "", total.addBagFrameExtendEx, Limit("BagLimitExExtendMax")),
            Whole(ItemBagMenuUI3, "", BuffEffectTotal(BuffExElement.BuffExEffectType.BagAdd)),
            Whole(CorrectionEffectUI205, "", 0),
            Whole(CorrectionEffectUI206, "", total.addGarageFrame, Limit("GarageLimitExtendMax")),
            Whole(CorrectionEffectUI207, "", 0, Limit("GarageLimitExExtendMax")),
            Whole(CorrectionEffectUI208, "", PayingCourseInfo.GetBagItemStackAddValue(courses)),
            BagPiles(CorrectionEffectUI209, total, courses),
            Whole(CorrectionEffectUI210, "", PayingCourseInfo.GetGarageItemStackAddValue(courses)),
            GaragePiles(CorrectionEffectUI211, total, courses),
        ];
    }

    Row BagPiles(StringTable.TableData label, BuffAffectInfo total, int courses) =>
        Whole(label, "", total.addBagItemStack - PayingCourseInfo.GetBagItemStackAddValue(courses) - Limit("BagStackDefaultExtend"),
            Limit("BagStackExtendMax", without: "BagStackDefaultExtend"));

    Row GaragePiles(StringTable.TableData label, BuffAffectInfo total, int courses) =>
        Whole(label, "", total.addGarageItemStack - PayingCourseInfo.GetGarageItemStackAddValue(courses) - Limit("GarageStackDefaultExtend"),
            Limit("GarageStackExtendMax", without: "GarageStackDefaultExtend"));

    int BuffEffectTotal(BuffExElement.BuffExEffectType type) =>
        (buffExListResponse!.BuffEx ?? []).SelectMany(boost => GlobalResources.instance.buffExData.Find(boost.id))
            .Where(effect => effect.effect_type == type).Sum(effect => effect.effect_value);

    void AccountExtendCreate(BuffAffectInfo total) => AddSection(CorrectionEffectUI112, hasLimits: true,
    [
        Whole(CorrectionEffectUI96, "", total.addCharacterCap),
        Whole(CorrectionEffectUI105, "", total.addMyRoomSpecialSlot),
        Whole(CorrectionEffectUI97, "", total.addEquipAccCap),
        Whole(CorrectionEffectUI98, "", total.addAvatarAccCap - (PayingCourseInfo.IsCouseType_All_(AccountInfo.inst.user_course_types) ? 1 : 0)),
    ], isAlwaysShown: true);
}
