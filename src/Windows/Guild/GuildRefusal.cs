/// <summary>Texts for refused requests about the guild.</summary>
static class GuildRefusal
{
    /// <param name="result">Result from the server.</param>
    /// <param name="other">Text for all refusals but one: players who have just lost their rank in the guild are told that they lack the
    /// permission.</param>
    public static string Text(ServerApiResult result, string other) =>
        result == ServerApiResult.GAMEAPIRESULT_PARTY_PERMISSION_ERROR ? StringTable.GuildLeadersOnly : other;
}
