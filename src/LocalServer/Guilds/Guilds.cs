using System.Text.RegularExpressions;

namespace LocalServer;

/// <summary>
/// All guilds, with their members and ranks. Other guild functions are separate features. They find a player's guild here, check the
/// member's rank, and pay guild points with <see cref="Spend"/> inside <see cref="Database.Transact"/>.
/// </summary>
public sealed partial class Guilds : Feature
{
    readonly NumberedRecords<Guild> _guilds;
    readonly NumberedRecords<GuildQuestion> _questions;
    readonly NumberedRecords<GuildApplication> _applications;

    public Guilds(Server server) : base(server)
    {
        _guilds = new(server.Database, "guilds");
        _questions = new(server.Database, "guild_questions");
        _applications = new(server.Database, "guild_applications");
        RegisterFounding();
        RegisterShowing();
        RegisterMembership();
        RegisterRanks();
        RegisterQuestions();
        RegisterMerging();
        RegisterApplications();
    }

    /// <summary>Raised when a character has left a guild.</summary>
    public event Action<Guild, Character>? Left;

    /// <summary>
    /// Raised when the first guild merges into the second one. Everything that the first guild owns has to be passed to the second one in
    /// the same transaction.
    /// </summary>
    public event Action<Guild, Guild>? Merging;

    /// <summary>Raised when a guild is disbanded. Everything that it still owns has to be removed.</summary>
    public event Action<Guild>? Ending;

    public IReadOnlyCollection<Guild> All => _guilds.All;

    public Guild? Find(int no) => _guilds.Find(no);

    public Guild? Of(Character character) => Of(character.No);

    /// <summary>Guild of a character. A character can only be in one guild.</summary>
    public Guild? Of(int characterNo)
    {
        foreach (var guild in _guilds.All)
        {
            foreach (var member in guild.Members)
            {
                if (member.No == characterNo)
                    return guild;
            }
        }
        return null;
    }

    /// <summary>Guild whose points a character may spend, as its master or a deputy.</summary>
    public Guild? LedBy(Character character) => Of(character) is { } guild && guild.Find(character.No)!.IsLeading ? guild : null;

    /// <summary>Saves a guild, and updates the guild points shown to its members.</summary>
    public void Save(Guild guild)
    {
        _guilds.Save(guild);
        if (guild.ToldPoints == guild.Points)
            return;
        guild.ToldPoints = guild.Points;
        Notify(guild, "notify_gp_change", guild.Points);
    }

    /// <summary>Spends guild points; returns false and takes nothing if there are too few.</summary>
    public bool Spend(Guild guild, long points)
    {
        if (points < 0 || guild.Points < points)
            return false;
        guild.Points -= points;
        Save(guild);
        return true;
    }

    /// <summary>Members with their characters. Members whose characters cannot be read are omitted.</summary>
    public IEnumerable<(GuildMember member, Character character)> MembersOf(Guild guild)
    {
        foreach (var member in guild.Members)
        {
            if (Server.Characters.Find(member.No) is { } character)
                yield return (member, character);
        }
    }

    /// <summary>Number of further members that a guild can accept.</summary>
    public int RoomIn(Guild guild) => GuildUtil.GuildMemberMax(guild.LevelOf(GuildSkillElement.SkillKind.CAPACITY_EXPANSION), Server.Tables) - guild.Members.Count;

    /// <summary>Sends a notification to all members who are online.</summary>
    public void Notify(Guild guild, string key, params object?[] args) => Server.Presence.Notify(guild.Members.Select(member => member.No), key, args);

    /// <summary>Updates the members' status after their guild has changed, and checks for completed achievements.</summary>
    public void Recalculate(Guild guild)
    {
        foreach (var player in guild.Members.Select(member => Server.World.Find(member.No)).OfType<Player>())
        {
            player.ShowStatus();
            Deeds.Look(player);
        }
    }

    /// <summary>Makes clients reload the guild of each member.</summary>
    public void Renew(Guild guild) => guild.Members.ForEach(member => Renew(member.No));

    /// <summary>
    /// Makes clients reload the guild of a character: the player's own client, and those of all players who see the character.
    /// </summary>
    public void Renew(int characterNo)
    {
        Server.Presence.Send(characterNo, new CommandPacket("guild_name_update", []));
        if (Server.World.Find(characterNo) is not { } player)
            return;
        player.ShowStatus();
        Looks.Renew(player);
    }

    [GeneratedRegex(@"\n\s*\n")]
    static partial Regex BlankLines { get; }

    /// <summary>
    /// Cleans up a text that a player has written: removes invalid characters, masks forbidden words and cuts it to the allowed length.
    /// </summary>
    public string Clean(string? text, int most, bool permitNewLine = false)
    {
        text ??= "";
        text = Server.Tables.wordNGChatData.ChangeString(
            permitNewLine ? CommonUtilBase.ReplaceInvalidChars_ExcNewLine(text) : CommonUtilBase.ReplaceInvalidChars(text));
        // Many blank lines would push everything below the text out of view.
        if (permitNewLine)
            text = BlankLines.Replace(text, "\n\n").Trim();
        return text.Length > most ? text[..most] : text;
    }
}
