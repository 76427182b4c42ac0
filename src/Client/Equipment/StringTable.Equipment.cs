public static partial class StringTable
{
    public static string
        ChangeGear = "", CommonCaseHint = "", SetNotWhole = "", RefiningFailed = "", AwakeningGives = "", EvolutionIsCertain = "", BetterIsUsedUp = "",
        CommonCaseFirst = "", NothingHasElement = "", NoBeadGrows = "", LentTimeIsOver = "", ElementGivesWay = "", PutIntoCase = "", AwakenedIsNoMaterial = "",
        ImprovedIsKept = "", EvolvedAndUpgraded = "", EvolutionHasToWait = "", NoStoneFits = "", NoMightyStone = "";

    /// <summary>Messages that tell why an item cannot be equipped.</summary>
    public static string NoHandLeft = "", RightHandFirst = "", AllPlacesTaken = "", NotItsSeason = "";

    /// <summary>Hints for players who have no item for an equipment case. They tell where such items can be found.</summary>
    public static string NoOtherRune = "", NoOtherAstra = "", NoOtherCharm = "";
}
