namespace LocalServer;

// Master and deputies write to all members, wherever these are.
public sealed partial class Guilds
{
    const int MostInNews = 200;

    void News() => OnPlayer<PushNotificationGuildMessageRequestPacket>((player, request) =>
    {
        if (LedBy(player.Character) is not { } guild || guild.Id != request.guildId || request.message.Length is 0 or > MostInNews)
        {
            Server.Requests.General.Refuse(player.Session, request);
            return;
        }
        foreach (var (_, reader) in MembersOf(guild).Where(entry => entry.character != player.Character))
            Server.Get<Friends>().Write(player.Character, reader, request.message);
        player.Session.Send(new PushNotificationGuildMessageResponsePacket());
    });
}
