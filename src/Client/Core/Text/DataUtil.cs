using static StringTable.TableData;
using StatusType = InventoryListResponsePacket.RandomStatusType;

namespace Morvik;

/// <summary>Converts data to texts for the player.</summary>
public static class DataUtil
{
    static readonly StringTable.TableData[] StatusNames =
    [
        ParamName_MinATK_Short, ParamName_MaxATK_Short, ParamName_MinMATK_Short, ParamName_MaxMATK_Short, ParamName_DEF_Short,
        ParamName_MDEF_Short, ParamName_STR_Short, ParamName_VIT_Short, ParamName_INT_Short, ParamName_MEN_Short,
        ParamName_DEX_Short, ParamName_HP_Short, ParamName_SP_Short, ParamName_DEF_Short, ParamName_MDEF_Short,
        CorrectionEffectUI43, CorrectionEffectUI135, CorrectionEffectUI44, CorrectionEffectUI138, CorrectionEffectUI139,
        CorrectionEffectUI140, CorrectionEffectUI141, CorrectionEffectUI142, CorrectionEffectUI143, CorrectionEffectUI144,
        CorrectionEffectUI145, CorrectionEffectUI146, CorrectionEffectUI147, CorrectionEffectUI136, CorrectionEffectUI137,
        CorrectionEffectUI153, CorrectionEffectUI154, CorrectionEffectUI155, CorrectionEffectUI156, CorrectionEffectUI157,
        CorrectionEffectUI158, CorrectionEffectUI159, CorrectionEffectUI160,
    ];

    /// <summary>Lists the given items in a text with one line each. Items that are missing in the item table are skipped.</summary>
    public static string ItemElementToString(Func<ItemElement, string> toText, params IEnumerable<int> itemNos) =>
        string.Concat(itemNos.Select(no => GlobalResources.instance.itemData.Find(no)).OfType<ItemElement>().Select(item => toText(item) + "\n"));

    public static string ItemElementToNameString(params IEnumerable<int> itemNos) => ItemElementToString(item => item.jpName, itemNos);

    public static string RankText(int rank) => StringTable.GetStringTable(Common_Rank_Show, rank < 1 ? "-" : rank);

    /// <summary>Online status of a party member: the channel, and whether auto-play is on.</summary>
    public static string CreateUserLoginText(bool logined, int channel, byte useAutoType) =>
        !logined ? StringTable.GetStringTable(PartyMemberInfoUI1)
        : useAutoType == 1 ? $"ch{channel} {StringTable.GetStringTable(PartyMemberInfoUI2)}"
        : $"ch{channel}";

    public static string StatusShortName(StatusType type) =>
        (uint)type < StatusNames.Length ? StringTable.GetStringTable(StatusNames[(int)type]) : "";

    /// <summary>Puts each character on its own line, so that the text reads from top to bottom.</summary>
    public static string? TextVerticalConvert(string? text) => string.IsNullOrEmpty(text) ? text : string.Join('\n', text.AsEnumerable());
}
