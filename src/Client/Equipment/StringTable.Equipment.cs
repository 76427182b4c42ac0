public static partial class StringTable
{
    public static string
        ChangeGear = "", CommonCaseHint = "", SetNotWhole = "", RefiningFailed = "", AwakeningGives = "", EvolutionIsCertain = "",
        NothingHasElement = "", NoBeadGrows = "", LentTimeIsOver = "";

    /// <summary>Told to somebody who has nothing to put in, with whoever has such things.</summary>
    public static string NoOtherRune = "", NoOtherAstra = "", NoOtherCharm = "";
}
