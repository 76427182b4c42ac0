public static partial class StringTable
{
    public static string
        ToFriend = "", CompanionRises = "", CompanionFalls = "", AloneInGuild = "", NoFriendCanCome = "", NobodyNewIsNear = "", NobodyListedHasThatName = "",
        NobodyHearsYouThere = "", NobodyHearsThere = "", LetterBoxIsFull = "", LetterLeftOut = "", LettersAreUnread = "", TakenOutBefore = "";
}
