namespace LocalServer;

/// <summary>
/// All guilds, with their members and ranks. Everything else about guilds is in features of its own. These find a player's guild here,
/// check the member's rank, and pay with <see cref="Spend"/> inside of <see cref="Database.Transact"/>.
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

    /// <summary>Raised when a character does not belong to a guild any more.</summary>
    public event Action<Guild, Character>? Left;

    /// <summary>
    /// Raised when the first guild merges into the second one. Everything that it owns passes to the second one in the same change.
    /// </summary>
    public event Action<Guild, Guild>? Merging;

    /// <summary>Raised when a guild ends, with everything that it still owns.</summary>
    public event Action<Guild>? Ending;

    public IReadOnlyCollection<Guild> All => _guilds.All;

    public Guild? Find(int no) => _guilds.Find(no);

    public Guild? Of(Character character) => Of(character.No);

    /// <summary>The guild of a character, who can only be in one.</summary>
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

    /// <summary>The guild for which a character may act and spend points, as its master or a deputy.</summary>
    public Guild? LedBy(Character character) => Of(character) is { } guild && guild.Find(character.No)!.IsLeading ? guild : null;

    /// <summary>Saves a guild, and updates the number of guild points in the members' open windows.</summary>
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

    /// <summary>Members with their characters. Those whose characters cannot be read are left out.</summary>
    public IEnumerable<(GuildMember member, Character character)> MembersOf(Guild guild)
    {
        foreach (var member in guild.Members)
        {
            if (Server.Characters.Find(member.No) is { } character)
                yield return (member, character);
        }
    }

    /// <summary>Number of further members for whom a guild has room.</summary>
    public int RoomIn(Guild guild) => GuildUtil.GuildMemberMax(guild.LevelOf(GuildSkillElement.SkillKind.CAPACITY_EXPANSION), Server.Tables) - guild.Members.Count;

    /// <summary>Sends news to all members who are online.</summary>
    public void Notify(Guild guild, string key, params object?[] args) => Server.Presence.Notify(guild.Members.Select(member => member.No), key, args);

    /// <summary>Updates the members' status after their guild has changed, and looks for completed deeds.</summary>
    public void Recalculate(Guild guild)
    {
        foreach (var player in guild.Members.Select(member => Server.World.Find(member.No)).OfType<Player>())
        {
            player.ShowStatus();
            Deeds.Look(player);
        }
    }

    /// <summary>Lets clients ask again for the guild of each member.</summary>
    public void Renew(Guild guild) => guild.Members.ForEach(member => Renew(member.No));

    /// <summary>Lets clients ask again for the guild of a character: its own client, and those of all who see it.</summary>
    public void Renew(int characterNo)
    {
        Server.Presence.Send(characterNo, new CommandPacket("guild_name_update", []));
        if (Server.World.Find(characterNo) is not { } player)
            return;
        player.ShowStatus();
        Looks.Renew(player);
    }

    /// <summary>
    /// Cleans a text that players write for others: removes invalid characters, masks forbidden words and cuts it to the allowed length.
    /// </summary>
    public string Clean(string? text, int most)
    {
        text = Server.Tables.wordNGChatData.ChangeString(CommonUtilBase.ReplaceInvalidChars(text ?? ""));
        return text.Length > most ? text[..most] : text;
    }
}
