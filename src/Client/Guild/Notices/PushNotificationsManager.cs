using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GuildPushNotifications;

/// <summary>Sends a message to all members of several guilds, on whatever map they are.</summary>
public sealed class PushNotificationsManager(Component behaviour)
{
    public int[] target_ids { get; set; } = [];
    public string message { get; set; } = "";

    /// <summary>Sends the message. Calls back with success only if all guilds have received it.</summary>
    public TaskHandle Transmission(Action<ServerApiResult> callback) => behaviour.StartTask(Send(callback));

    IEnumerator Send(Action<ServerApiResult> callback)
    {
        var text = GetStringTable(GuildPushNotificationsUI3, PlayerController.inst.guildName, message);
        var sent = 0;
        yield return CommonUtilBase.WhileConnecting(SendAll());
        callback(sent == target_ids.Length ? GAMEAPIRESULT_OK : GAMEAPIRESULT_FAIL);

        IEnumerator SendAll()
        {
            foreach (var guild in target_ids)
                yield return CommonApi.SendPushNotificationsToGuilds(_ => sent++, text, guild, GetStringTable(GuildPushNotificationsUI2));
        }
    }
}
