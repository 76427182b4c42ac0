// What the guide says while it plays.
public static partial class StringTable
{
    public static string
        GuideWaits = "", MonsterTooStrong = "", GuideSeeksWeaker = "", GuideSeeksWeakerSpendPoints = "", BossIsYours = "",
        GuideHuntsOn = "", GuideHuntsForGold = "", BagFills = "", TeaIsGone = "", TeaIsUnpacked = "", TeaIsBought = "";
}
