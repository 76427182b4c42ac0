// Messages from auto-play to the player.
public static partial class StringTable
{
    public static string
        GuideWaits = "", StillWaits = "", MonsterTooStrong = "", MonsterTooStrongAtTheTop = "", GuideSeeksWeaker = "", GuideSeeksWeakerSpendPoints = "", BossIsYours = "",
        GuideHuntsOn = "", GuideHuntsForGold = "", BagFills = "", TeaIsGone = "", TeaIsOnlyInBag = "", LemonadeIsOnlyInBag = "", LemonadeIsGone = "",
        TeaIsUnpacked = "", TeaIsBought = "", TeaIsRefused = "";
}
