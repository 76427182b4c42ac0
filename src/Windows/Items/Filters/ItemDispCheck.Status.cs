/*
 * Defines the checks for items that add to a status value, whatever their kind. AddStatusGroup
 * covers all such values at once, and the others take one each through Status. The list behind
 * AllGroups does not contain them.
 */
using static StringTable.TableData;

// What adds to a value of its owner, whatever it is.
public partial class ItemDispCheck
{
    /// <summary>
    /// Null for kinds and sub-kinds sets no limit on either. The special kinds are the 13 from
    /// MinAtk to SP, read from the enum, so a value added after MinAtk is included without a change
    /// here.
    /// </summary>
    public static DetailFilteringElement AddStatusGroup =>
        new(Text(SubMenuUI7), FilteringArea.addStatusKind, Category.addStatus, null, null, [.. Enum.GetValues<SpecialKind>().Where(IsStatus)]);

    public static DetailFilteringElement HPGroup => Status(StatusStrUI1, SpecialKind.HP);
    public static DetailFilteringElement SPGroup => Status(StatusStrUI2, SpecialKind.SP);
    public static DetailFilteringElement MinAtkGroup => Status(StatusStrUI3, SpecialKind.MinAtk);
    public static DetailFilteringElement MaxAtkGroup => Status(StatusStrUI4, SpecialKind.MaxAtk);
    public static DetailFilteringElement MinMatkGroup => Status(StatusStrUI5, SpecialKind.MinMatk);
    public static DetailFilteringElement MaxMatkGroup => Status(StatusStrUI6, SpecialKind.MaxMatk);
    public static DetailFilteringElement DefGroup => Status(StatusMainUI19, SpecialKind.Def);
    public static DetailFilteringElement MdefGroup => Status(StatusMainUI20, SpecialKind.Mdef);
    public static DetailFilteringElement StrGroup => Status(StatusMainUI12, SpecialKind.Str);
    public static DetailFilteringElement VitGroup => Status(StatusMainUI14, SpecialKind.Vit);
    public static DetailFilteringElement IntGroup => Status(StatusMainUI13, SpecialKind.Int);
    public static DetailFilteringElement MenGroup => Status(StatusMainUI15, SpecialKind.Men);
    public static DetailFilteringElement DexGroup => Status(StatusMainUI16, SpecialKind.Dex);

    /// <summary>
    /// Relies on the order of the enum: NormalEquip, Rune, Astra and Regist come before MinAtk and
    /// are no status values.
    /// </summary>
    static bool IsStatus(SpecialKind kind) => kind >= SpecialKind.MinAtk;

    static DetailFilteringElement Status(StringTable.TableData name, SpecialKind kind) =>
        new(Text(name), FilteringArea.addStatus, Category.addStatus, null, null, [kind]);
}
