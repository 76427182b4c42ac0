public static partial class StringTable
{
    public static string
        ToFriend = "", CompanionRises = "", CompanionFalls = "", AloneInGuild = "", NoFriendCanCome = "", NobodyHearsYouThere = "", NobodyHearsThere = "", LetterBoxIsFull = "", LetterLeftOut = "",
        LettersAreUnread = "", TakenOutBefore = "";
}
