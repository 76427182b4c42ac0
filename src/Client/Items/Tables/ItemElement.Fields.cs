using System.Globalization;

public partial class ItemElement
{
    public void Fields(RecordCodec c)
    {
        c.I32(ref itemNo);
        c.SkipStr8();
        equipJobIds = Numbers(c.Str16(nameof(equipJobIds)));
        c.Refer(nameof(equipJobIds), "Features", equipJobIds);
        c.Str8(ref jpName, itemNo, column: 1);
        c.Str16(ref _jpDescription, itemNo, column: 2);
        c.U8(ref itemKind);
        c.U8(ref itemsubKind);
        c.U8(ref isTrade);
        c.U8(ref isSale);
        c.U8(ref isDeposit);
        c.U8(ref isShortCut);
        c.I16(ref maxStack);
        c.U8(ref itemLv);
        c.I16(ref weight);
        c.Skip(12);
        Power(c);
        c.U8(ref gender);
        c.Str8(ref modelPath, "models");
        c.Str8(ref modelPathMan, "models");
        c.Str8(ref modelPathWoman, "models");
        modelPath = DataAbstract.OptimizeBundlePath(modelPath);
        modelPathMan = DataAbstract.OptimizeBundlePath(modelPathMan);
        modelPathWoman = DataAbstract.OptimizeBundlePath(modelPathWoman);
        c.Str8(ref iconPath, "item icons");
        c.I32(ref generalValue1, TableOfValue());
        c.I32(ref generalValue2, isJewel ? "Mounts" : null);
        c.Skip(5);
        c.I32(ref paymentValue);
        c.Str16(ref script);
        c.U8(ref isHairDisp);
        c.I32(ref upgExp);
        c.I16(ref upgMaxLv);
        c.Skip(8);
        c.F32(ref cooltime);
        c.F32(ref upgPhysicUpVal);
        c.F32(ref upgMagicUpVal);
        c.F32(ref upgHpUpVal);
        c.F32(ref upgSpUpVal);
        c.Bool(ref dualEquip);
        c.SkipStr8();
        c.SkipStr8();
        c.SkipStr8();
        c.I32(ref modelGroupID);
        c.Bool(ref isRecycle);
        c.U8(ref rare);
        c.Bool(ref isTradeMaster);
        startTime = DateAndTime(c, nameof(startTime), DataAbstract.UnlimitStartDate);
        endTime = DateAndTime(c, nameof(endTime), DataAbstract.UnlimitEndDate);
        c.I32(ref randomstatus_id);
        c.Str8(ref _furigana, itemNo, column: 3);
        c.Bool(ref isFaceDisp);
        c.Bool(ref isAstra);
        c.Skip(1);
        c.Bool(ref fixing_owner_flg);
        c.I32(ref recyclePoint);
        c.Bool(ref isHairWigDisp);
        c.I32(ref cost);
        c.I32(ref addDefToPlayer);
        c.I32(ref addMdefToPlayer);
        var slots_closed = false;
        c.Bool(ref slots_closed);
        c.Bool(ref enable_mail_attach);
        c.I16(ref slot_cap);
        if (slots_closed)
            slot_cap = 0;
        c.Bool(ref badStatusResistCaseInFlg);
        c.Bool(ref isMebiusFlg);
        c.I32(ref limitOverUpgExp);
        c.I64(ref buyPrice);
        c.I64(ref sellPrice);
        if (isSale == 0)
            sellPrice = 0;
        c.I32(ref growSoulOrbExp);
        c.U8(ref installingArmsType);
        if (c.More)
            c.F32(ref minGuaranteedRate);
        c.Bool(ref isMateriaFlg);
        c.Bool(ref isRuneFlg);
        affectStartTime = Date(c.Str8(nameof(affectStartTime)), DataAbstract.UnlimitStartDate);
        affectEndTime = Date(c.Str8(nameof(affectEndTime)), DataAbstract.UnlimitEndDate);
        c.I32(ref gettingExpirationMinits);
        ignoreEquipJobIds = Numbers(c.Str16(nameof(ignoreEquipJobIds)));
        c.Refer(nameof(ignoreEquipJobIds), "Features", ignoreEquipJobIds);
        LaterFields(c);
        caseCapacitySize = Math.Max(1, caseCapacitySize);
    }

    /// <summary>Name of the table to which <see cref="generalValue1"/> refers; null if the value is not an ID.</summary>
    string? TableOfValue() => this switch
    {
        { isSlotAttachItem: true } => "SlotBuff",
        { isPet: true } => "Pets",
        { isFurniture: true } => "Furnitures",
        { isUserRaidStart: true } => "UserRaids",
        { itemsubKind: NewItemSubKind.FEATURE_RING } => "Features",
        { isElementStrengtheningCategory: true } or { itemsubKind: NewItemSubKind.ELEMENT_GRANR or NewItemSubKind.BILLING_BUFF } => "BuffEx",
        _ => null,
    };

    void Power(RecordCodec c)
    {
        c.I32(ref atkToPlayer);
        c.I32(ref atkToMob);
        c.I32(ref matkToPlayer);
        c.I32(ref matkToMob);
        if (c.buildVersion >= 59)
        {
            c.I32(ref defToPlayer);
            c.I32(ref mdefToPlayer);
        }
        else
        {
            c.I16(ref defToPlayer);
            c.I16(ref mdefToPlayer);
        }
        c.I16(ref HIT);
        c.I32(ref adjustHP);
        c.I32(ref adjustSP);
        c.I16(ref adjustSTR);
        c.I16(ref adjustINT);
        c.I16(ref adjustVIT);
        c.I16(ref adjustMEN);
        c.I16(ref adjustDEX);
        c.I16(ref equipLv);
        c.Skip(4);
    }

    void LaterFields(RecordCodec c)
    {
        if (c.buildVersion >= 55)
        {
            c.I32(ref materialGroupID);
            targetMaterialGroupIds = [.. Words(c.Str16(nameof(targetMaterialGroupIds)))
                .Select(group => int.TryParse(group, CultureInfo.InvariantCulture, out var no) ? no : 0)];
        }
        if (c.buildVersion >= 56)
            c.Skip(4);
        if (c.buildVersion >= 57)
            c.I32(ref caseCapacitySize);
        if (c.buildVersion >= 58)
        {
            c.I32(ref appropreFeatureNo, "Features");
            c.I32(ref characteristicType);
        }
        if (c.buildVersion >= 60)
        {
            c.I32(ref defaultArousalCount);
            c.I32(ref defaultLimitOverCount);
            c.I32(ref defaultRefineCount);
        }
        if (c.buildVersion < 61)
            return;
        c.I32(ref defToMob);
        c.I32(ref mdefToMob);
        c.I32(ref addDefToMob);
        c.I32(ref addMdefToMob);
    }

    static string[] Words(string text) => text.Split(',', StringSplitOptions.RemoveEmptyEntries);

    static int[] Numbers(string text) => [.. Words(text).Select(number => int.Parse(number, CultureInfo.InvariantCulture))];

    static DateTime? DateAndTime(RecordCodec c, string name, DateTime open)
    {
        var date = c.Str8(name);
        var time = c.Str8(name + "OfDay");
        return date.Length == 0 ? null : Date($"{date} {time}", open);
    }

    static DateTime? Date(string text, DateTime open) => text.Length == 0 ? null : DataAbstract.ParseDateTime(text, open);
}
