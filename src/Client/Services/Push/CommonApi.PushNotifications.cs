// Requests for push messages, which reach players who are not in the game.
public partial class CommonApi
{
    /// <summary>
    /// Sends the device token together with the reception mode. The packet's osType is not a
    /// parameter here, so it goes out with its default of 2.
    /// </summary>
    public static TaskHandle SetupPushNotificatinos(Action<PushNotificationSetupResponsePacket>? dst, string token, short recvMode) =>
        NetManager.inst.ExchangePacket(dst, new PushNotificationSetupRequestPacket { deviceToken = token, recvMode = recvMode });

    /// <summary>
    /// Takes the ids of the receiving characters, while SendPushNotificationsToGuilds takes the id
    /// of one guild. A caller that does not need the answer can pass null as dst.
    /// </summary>
    public static TaskHandle SendPushNotificationsToFriends(Action<PushNotificationMessageResponsePacket>? dst, string message, int[] character_ids, string title) =>
        NetManager.inst.ExchangePacket(dst, new PushNotificationMessageRequestPacket { message = message, characterIds = character_ids, title = title });

    public static TaskHandle SendPushNotificationsToGuilds(Action<PushNotificationGuildMessageResponsePacket>? dst, string message, int guild_id, string title) =>
        NetManager.inst.ExchangePacket(dst, new PushNotificationGuildMessageRequestPacket { message = message, guildId = guild_id, title = title });

    /// <summary>
    /// Sends the mode alone; a new device token has to go through SetupPushNotificatinos.
    /// </summary>
    public static TaskHandle SetReceptionModePushNotifications(Action<PushNotificationModeResponsePacket>? dst, short recvMode) =>
        NetManager.inst.ExchangePacket(dst, new PushNotificationModeRequestPacket { recvMode = recvMode });
}
