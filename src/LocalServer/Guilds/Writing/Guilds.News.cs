namespace LocalServer;

// Master and deputies write to all members, wherever these are, and to those of allied guilds.
public sealed partial class Guilds
{
    const int MostInNews = 200;

    void News() => OnPlayer<PushNotificationGuildMessageRequestPacket>((player, request) =>
    {
        if (LedBy(player.Character) is not { } own || Find(request.guildId) is not { } guild || request.message.Length is 0 or > MostInNews
            || guild != own && !(Server.Get<Alliances>().Of(own) is { } alliance && alliance.Find(guild) is not null))
        {
            Server.Requests.General.Refuse(player.Session, request);
            return;
        }
        foreach (var (_, reader) in MembersOf(guild).Where(entry => entry.character != player.Character))
            Server.Get<Friends>().Write(player.Character, reader, request.message);
        player.Session.Send(new PushNotificationGuildMessageResponsePacket());
    });
}
