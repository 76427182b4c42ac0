public partial class ItemData
{
    /// <summary>So many stars of one kind are shown before the next kind begins.</summary>
    public const int LankDispMax = 5;

    public static readonly string[] LankIconName = ["StarIcon", "StarIcon2", "StarIcon3", "StarIcon4"];

    public static int CalcRankIconIndex(int rank) => rank < 1 ? 0 : Math.Min((rank - 1) / LankDispMax, LankIconName.Length - 1);

    /// <summary>One icon for all ranks, where their number stands beside it.</summary>
    public static string GetRankIconPath(int rank) => LankIconName[2];

    public static bool IsTwoHanded(ItemElement item) => !item.dualEquip;

    /// <summary>Whether the second item is of the first one's rank at least.</summary>
    public bool HasUpperItemsLevel(ItemElement a, ItemElement b) => b.itemLv >= a.itemLv;
}
