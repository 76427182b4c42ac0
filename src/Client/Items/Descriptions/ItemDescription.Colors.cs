public static partial class ItemDescription
{
    public enum ColorTag { white, red, green, blue, yellow, cyan }

    public static string SetColorTag<T>(ColorTag tag, T value) => tag switch
    {
        ColorTag.red => $"<color=red>{value}</color>",
        ColorTag.green => $"<color=lime>{value}</color>",
        ColorTag.blue => $"<color=aqua>{value}</color>",
        ColorTag.yellow => $"<color=yellow>{value}</color>",
        ColorTag.cyan => $"<color=cyan>{value}</color>",
        _ => $"{value}",
    };

    /// <summary>Colour that shows whether a value is better or worse than another one.</summary>
    public static ColorTag GetCompareParamColor<T>(T select, T compare) where T : INumber<T> =>
        select > compare ? ColorTag.blue : select < compare ? ColorTag.red : ColorTag.white;

    /// <summary>Whether an element has a level above 1.</summary>
    public static bool CheckAttUpgrade(ElementType e) => CommonUtilBase.GetElementLevel(e) > 1;

    public static ElementType AttLvDown(ElementType e) => (ElementType)CommonUtilBase.GetElementLevel1(e);
}
