using static StringTable.TableData;

namespace Morvik.Util;

/// <summary>Hair styles, faces and colours that hairdressers offer, with their names.</summary>
public static class SalonUtil
{
    public enum SalonType { HairType, HairColor, FaceType, SkinColor }

    static GlobalResources Tables => GlobalResources.instance;

    public static string GetSalonCategoryName(SalonType type) => type switch
    {
        SalonType.HairType => StringTable.GetStringTable(HairSalonMenuUI4),
        SalonType.HairColor => StringTable.GetStringTable(HairSalonMenuUI5),
        SalonType.FaceType => StringTable.GetStringTable(HairSalonMenuUI19),
        SalonType.SkinColor => StringTable.GetStringTable(HairSalonMenuUI20),
        _ => "",
    };

    public static string GetSalonItemName(SalonType type, int id) => type switch
    {
        SalonType.HairType => GetHairTypeInfo(id)?.name,
        SalonType.HairColor => GetHairColorInfo(id)?.name,
        SalonType.FaceType => GetFaceTypeInfo(id)?.name,
        SalonType.SkinColor => GetSkinColorInfo(id)?.name,
        _ => null,
    } ?? "";

    public static CharacterPartElement? GetHairTypeInfo(int id) => Tables.charaHairTypeList.Find(id);
    public static CharacterColorElement? GetHairColorInfo(int id) => Tables.charaHairColorList.Find(id);
    public static CharacterPartElement? GetFaceTypeInfo(int id) => Tables.charaFaceTypeList.Find(id);
    public static CharacterColorElement? GetSkinColorInfo(int id) => Tables.charaSkinColorList.Find(id);

    /// <summary>
    /// Returns the items that the chosen options cost, with their quantities. If several options need the same item, only the last option's
    /// quantity counts.
    /// </summary>
    public static Dictionary<int, int> NeededItems(IEnumerable<IHairSatonTypeElement> picks)
    {
        var needed = new Dictionary<int, int>();
        foreach (var pick in picks.Where(pick => pick.ItemNo != 0))
            needed[pick.ItemNo] = pick.ItemCount;
        return needed;
    }
}
