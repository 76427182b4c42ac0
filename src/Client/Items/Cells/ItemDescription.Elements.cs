public partial class ItemDescription
{
    /// <summary>Whether an element has been raised.</summary>
    public static bool CheckAttUpgrade(ElementType e) => CommonUtilBase.GetElementLevel(e) > 1;
}
