public static partial class StringTable
{
    public static string
        ToFriend = "", CompanionRises = "", CompanionFalls = "", AloneInGuild = "", NoFriendCanCome = "", NobodyHearsYouThere = "", LetterBoxIsFull = "", LetterLeftOut = "",
        LettersAreUnread = "", TakenOutBefore = "";
}
