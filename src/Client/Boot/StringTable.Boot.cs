public static partial class StringTable
{
    /// <summary>
    /// Plain static fields, not constants, so other code can assign them while the program runs.
    /// </summary>
    public static string
        DoorIsClosed = "", AccountKeyIsLost = "", LoggedInElsewhere = "", DiskIsFull = "", OnlyEnglishSoFar = "", WelcomeNewcomer = "";
}
