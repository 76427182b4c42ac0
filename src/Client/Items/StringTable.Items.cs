public static partial class StringTable
{
    /// <summary>
    /// All start as empty text, so none is null before assignment.
    /// </summary>
    public static string
        PetCameOut = "", PutBack = "", SomethingHeard = "", GoodIsOver = "", NeverMadeWithout = "", KeptInSet = "", OnlyInItsSeason = "";
}
