public static partial class StringTable
{
    public static string
        ChangeGear = "", CommonCaseHint = "", SetNotWhole = "", RefiningFailed = "", AwakeningGives = "", EvolutionIsCertain = "", BetterIsUsedUp = "",
        CommonCaseFirst = "", NothingHasElement = "", NoBeadGrows = "", LentTimeIsOver = "", ElementGivesWay = "", PutIntoCase = "", AwakenedIsNoMaterial = "",
        ImprovedIsKept = "", EvolutionHasToWait = "", NoStoneFits = "", NoMightyStone = "";

    /// <summary>Why something cannot be worn.</summary>
    public static string NoHandLeft = "", RightHandFirst = "", AllPlacesTaken = "", NotItsSeason = "";

    /// <summary>Told to somebody who has nothing to put in, with whoever has such things.</summary>
    public static string NoOtherRune = "", NoOtherAstra = "", NoOtherCharm = "";
}
