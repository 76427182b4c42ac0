namespace LocalServer;

/// <summary>
/// Tells clients which skills are on the shortcut bars of all players in a battle, so that they can load the effects in time.
/// </summary>
public sealed class OpponentBars : Feature
{
    const int MostSkills = 200;

    readonly Dictionary<int, int[]> _skills = [];

    public OpponentBars(Server server) : base(server)
    {
        OnPlayer<SkillShortcutRegistRequestPacket>((player, request) =>
            Answer<SkillShortcutRegistResponsePacket>(player, Note(player, request.shortcutArray ?? [])));
        server.Presence.Left += character => _skills.Remove(character.No);
    }

    ServerApiResult Note(Player player, SkillShortcutRegistRequestPacket.ShortcutData[] bar)
    {
        // Clients send their bar once, when they enter. With thousands of lists, the other players would lose the connection.
        if (player.Field.Room is not { } room || player.HasShownBar)
            return ServerApiResult.GAMEAPIRESULT_INVAILD_STATE;
        player.HasShownBar = true;
        _skills[player.Character.No] = [.. bar.Where(slot => slot.type == ShortcutKind.Skill).Select(slot => (int)slot.skillNo).Distinct().Take(MostSkills)];
        var all = new SkillShortcutAllListResponsePacket
        {
            shortcutArray = [.. room.Players.SelectMany(other => _skills.GetValueOrDefault(other.Character.No, [])
                .Select(skill => new SkillShortcutAllListResponsePacket.ShortcutData { characterNo = other.Character.No, type = ShortcutKind.Skill, skillNo = skill }))],
        };
        foreach (var other in room.Players)
            other.Session.Send(all);
        return ServerApiResult.GAMEAPIRESULT_OK;
    }
}

public partial class Player
{
    /// <summary>Whether the other players in the room know the player's shortcut bar.</summary>
    public bool HasShownBar { get; set; }
}
