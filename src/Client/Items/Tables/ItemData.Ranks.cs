public partial class ItemData
{
    /// <summary>So many stars of one kind are shown before the next kind begins.</summary>
    public const int LankDispMax = 5;

    public static readonly string[] LankIconName = ["StarIcon", "StarIcon2", "StarIcon3", "StarIcon4"];

    public static int CalcRankIconIndex(int rank) => rank < 1 ? 0 : Math.Min((rank - 1) / LankDispMax, LankIconName.Length - 1);

    public static bool IsTwoHanded(ItemElement item) => !item.dualEquip;
}
