/// <summary>Texts for refused requests about the guild.</summary>
static class GuildRefusal
{
    /// <summary>Returns the text for a refused request.</summary>
    /// <param name="result">Result from the server.</param>
    /// <param name="other">Text for all refusals except a missing permission, which has a text of its own.</param>
    public static string Text(ServerApiResult result, string other) =>
        result == ServerApiResult.GAMEAPIRESULT_PARTY_PERMISSION_ERROR ? StringTable.GuildLeadersOnly : other;
}
