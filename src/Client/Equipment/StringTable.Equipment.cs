public static partial class StringTable
{
    public static string
        ChangeGear = "", CommonCaseHint = "", SetNotWhole = "", RefiningFailed = "", AwakeningGives = "", EvolutionIsCertain = "", BetterIsUsedUp = "",
        CommonCaseFirst = "", NothingHasElement = "", NoBeadGrows = "", LentTimeIsOver = "", ElementGivesWay = "", PutIntoCase = "", AwakenedIsNoMaterial = "",
        ImprovedIsKept = "", EvolutionHasToWait = "", NoStoneFits = "", NoMightyStone = "";

    /// <summary>Reasons why an item cannot be worn.</summary>
    public static string NoHandLeft = "", RightHandFirst = "", AllPlacesTaken = "", NotItsSeason = "";

    /// <summary>Hints for players who have no item for a case, with the places where such items can be found.</summary>
    public static string NoOtherRune = "", NoOtherAstra = "", NoOtherCharm = "";
}
