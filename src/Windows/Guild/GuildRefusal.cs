/// <summary>Words why something was not done for the guild.</summary>
static class GuildRefusal
{
    /// <param name="result">The server's answer.</param>
    /// <param name="other">What is said to those who still lead the guild. Its master may have dismissed a deputy a moment ago.</param>
    public static string Text(ServerApiResult result, string other) =>
        result == ServerApiResult.GAMEAPIRESULT_PARTY_PERMISSION_ERROR ? StringTable.GuildLeadersOnly : other;
}
