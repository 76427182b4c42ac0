using System.Text;
using static ItemElement.NewItemSubKind;
using static StringTable.TableData;

// Description of an item. Some sentences are generated from the item's other fields.
public partial class ItemElement
{
    public string jpDescription
    {
        get
        {
            var text = new StringBuilder(_jpDescription);
            AddFixedDesc(text);
            return text.ToString();
        }
        set => _jpDescription = value;
    }

    public void AddFixedDesc(StringBuilder strBuilder)
    {
        var text = strBuilder;
        if (isAstra)
            text.Append(Text(ItemDataUI1));
        if (isRuneFlg)
            text.Append(Text(ItemDataUI4));
        if (badStatusResistCaseInFlg)
            text.Append(Text(ItemDataUI6));
        if (isForCaseOnly)
            AddCaseEffects(text);
        if (isDeposit == 0)
            text.Append('\n').Append(Text(ItemDataUI17));
        if (isPet && tables.petsData.Find(generalValue1) is { } pet)
            AddLine(text, '\n' + Text(pet.isAvatar ? PetBoxUI34 : PetBoxUI35));
        if (isSlotAttachItem)
            AddFixedDescForSlotAttachItem(text);
        else if (isSlotAttachItemType)
            text.Append(tables.constData.enableSoulOrbCase ? '\n' + Text(ItemDetailUI119) : "");
        else
            AddFixedDescForLimit(text);
        foreach (var (count, line) in ((int, StringTable.TableData)[])
            [(defaultArousalCount, ItemDataUI18), (defaultLimitOverCount, ItemDataUI19), (defaultRefineCount, ItemDataUI20)])
        {
            if (count < 1)
                continue;
            EndLine(text);
            AddLine(text, Text(line));
        }
        AddFixedDescForPeriods(text);
    }

    void AddCaseEffects(StringBuilder text)
    {
        foreach (var effects in (string[])[ItemDescription.CreateHiElementEffectsText(script), ItemDescription.CreateResistEffectsText(script)])
        {
            if (effects.Length > 0)
                text.Append('\n').Append(effects);
        }
    }

    void AddFixedDescForSlotAttachItem(StringBuilder text)
    {
        if (tables.slotBuffData.Find(generalValue1) is not { } buff)
            return;
        if (!tables.constData.enableSoulOrbCase)
        {
            EndLine(text);
            if (buff.buff_info_text.Length > 0)
                AddLine(text, $"{Text(ItemDetailUI42)}:{buff.buff_info_text}");
            AddLine(text, $"{Text(ItemDetailUI104)}:{ItemData.SlotAttachPartsName(this)} {ItemData.GetWeaponSeries(installingArmsType)}");
            if (!buff.isOverlap)
                AddLine(text, Text(SlotBuffDataUI2));
            if (!buff.isReflectedCrystalCase)
                AddLine(text, Text(SlotBuffDataUI3));
        }
        if (isGrowSoulOrb)
            AddLine(text, '\n' + Text(ItemDetailUI105));
    }

    // Adds a sentence with the upper limit of an extension item, from the same constants that the server uses.
    void AddFixedDescForLimit(StringBuilder text)
    {
        var constants = tables.constData;
        var (format, limit) = itemsubKind switch
        {
            WEIGHT_LIMIT_EXPAND => (ItemDataUI2, constants.bagWeightExtendMax),
            BAG_LIMIT_EXPAND => (ItemDataUI3, constants.bagLimitExtendMax),
            BAG_LIMIT_EXPAND_EX => (ItemDataUI21, constants.bagLimitExExtendMax),
            GARAGE_LIMIT_EXPAND => (ItemDataUI3, constants.garageLimitExtendMax),
            CRYSTALCASE_FRAME_EXPAND => (ItemDataUI3, Growth("Crystal")),
            ELEMENTCASE_FRAME_EXPAND => (ItemDataUI3, Growth("Element")),
            BADSTATUS_RESIST_CASE_FRAME_EXPAND => (ItemDataUI3, Growth("BadStatusResist")),
            PET_CASE_FRAME_EXPAND => (ItemDataUI3, Growth("Pet")),
            SOUL_CASE_FRAME_EXPAND => (ItemDataUI3, Growth("SoulOrb")),
            BAG_ITEM_STACK_EXPAND => (ItemDataUI3, constants.bagStackExtendMax),
            GARAGE_ITEM_STACK_EXPAND => (ItemDataUI3, constants.garageStackExtendMax),
            BILLING_BUFF => (ItemDataUI5, constants.buffExItemUseLimit),
            _ => (NONE_DATA, 0),
        };
        if (format != NONE_DATA)
            text.Append(StringTable.GetStringTable(format, limit));

        int Growth(string name) => constants.caseExtendMax(name) - constants.caseDefaultSize(name);
    }

    // Adds the periods in which the item exists and can be used. If they are the same, one line is enough.
    void AddFixedDescForPeriods(StringBuilder text)
    {
        if (startTime == affectStartTime && endTime == affectEndTime)
        {
            AddFixedDescForTimeLimit(text, Text(ItemDataUI12), startTime, endTime, Text(ItemDataUI10), Text(ItemDataUI13));
            return;
        }
        AddFixedDescForTimeLimit(text, Text(ItemDataUI11), startTime, endTime, Text(ItemDataUI10));
        AddFixedDescForTimeLimit(text, Text(ItemDataUI12), affectStartTime, affectEndTime, Text(ItemDataUI13));
    }

    static void AddFixedDescForTimeLimit(StringBuilder strBuilder, string labelTitle, DateTime? startDate, DateTime? endDate, params string[] descs)
    {
        if (startDate is null && endDate is null)
            return;
        EndLine(strBuilder);
        AddLine(strBuilder, $"\n{labelTitle}: {Date(startDate)}～{Date(endDate)}");
        foreach (var line in descs)
            AddLine(strBuilder, line);

        static string Date(DateTime? date) => date?.ToString("g", CommonUtilBase.GetDateCultureInfo()) ?? "";
    }

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);

    static void AddLine(StringBuilder text, string line) => text.Append(line).Append('\n');

    static void EndLine(StringBuilder text)
    {
        if (text.Length > 0 && text[^1] != '\n')
            text.Append('\n');
    }
}
