public static partial class StringTable
{
    public static string
        ChangeGear = "", CommonCaseHint = "", SetNotWhole = "", RefiningFailed = "", AwakeningGives = "", EvolutionIsCertain = "",
        NothingHasElement = "", LentTimeIsOver = "";
}
