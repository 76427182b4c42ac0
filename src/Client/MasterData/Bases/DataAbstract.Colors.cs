public abstract partial class DataAbstract
{
    public static Color ParseColor_RGBA(string? colorString, Color defaultColor) =>
        CommonUtilBase.ParseColor_RGBA(colorString, defaultColor);
}
