/// <summary>Texts for refused requests about the guild.</summary>
static class GuildRefusal
{
    /// <param name="result">Result from the server.</param>
    /// <param name="other">Text for all reasons except a missing right. Deputies may have lost their rank a moment ago and read so in any
    /// case.</param>
    public static string Text(ServerApiResult result, string other) =>
        result == ServerApiResult.GAMEAPIRESULT_PARTY_PERMISSION_ERROR ? StringTable.GuildLeadersOnly : other;
}
