/*
 * Turns the server's answer into a text for the player: the first overload handles success and
 * passes the rest to the second.
 */
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Texts for refused requests about guardians.</summary>
static class GuildGuardianRefusal
{
    public static string GetText(ServerApiResult result, TableData success) => result == GAMEAPIRESULT_OK ? GetStringTable(success) : GetText(result);

    /// <summary>
    /// Meant for refusals. OK has no case here and would get the default text, like any answer not
    /// listed.
    /// </summary>
    public static string GetText(ServerApiResult result) => result switch
    {
        GAMEAPIRESULT_PARTY_PERMISSION_ERROR => GetStringTable(GuildGuardianUI15),
        GAMEAPIRESULT_TOO_MANY_AMOUNT => GetStringTable(GuildGuardianUI16),
        GAMEAPIRESULT_TOO_LOW_AMOUNT => GetStringTable(GuildGuardianUI22),
        GAMEAPIRESULT_INVAILD_PARAMETER or GAMEAPIRESULT_INVAILD_STATE => GetStringTable(GuildStatusUI6),
        _ => SystemUI1,
    };
}
