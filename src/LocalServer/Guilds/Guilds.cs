namespace LocalServer;

/// <summary>
/// All guilds: who belongs to which, and what each member may do. Whatever else a guild has is a feature of its own. It asks here for
/// the guild of a player, checks his rank, and pays with <see cref="Spend"/> inside of <see cref="Database.Transact"/>.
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

    /// <summary>Somebody does not belong to a guild any more.</summary>
    public event Action<Guild, Character>? Left;

    /// <summary>The first guild goes on in the second one. Whatever it owns moves there now, together with everything else.</summary>
    public event Action<Guild, Guild>? Merging;

    /// <summary>A guild ends, and with it whatever it still owns.</summary>
    public event Action<Guild>? Ending;

    public IReadOnlyCollection<Guild> All => _guilds.All;

    public Guild? Find(int no) => _guilds.Find(no);

    public Guild? Of(Character character) => Of(character.No);

    /// <summary>The guild of a character. Nobody is in two.</summary>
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

    /// <summary>The guild for which a character may speak, and spend points: as its master or a deputy.</summary>
    public Guild? LedBy(Character character) => Of(character) is { } guild && guild.Find(character.No)!.IsLeading ? guild : null;

    /// <summary>Keeps what has changed, and lets open windows of members show how many points there are now.</summary>
    public void Save(Guild guild)
    {
        _guilds.Save(guild);
        if (guild.ToldPoints == guild.Points)
            return;
        guild.ToldPoints = guild.Points;
        Notify(guild, "notify_gp_change", guild.Points);
    }

    /// <summary>Takes points out, or nothing when there are not so many.</summary>
    public bool Spend(Guild guild, long points)
    {
        if (points < 0 || guild.Points < points)
            return false;
        guild.Points -= points;
        Save(guild);
        return true;
    }

    /// <summary>Its members with their characters, as far as these can be read.</summary>
    public IEnumerable<(GuildMember member, Character character)> MembersOf(Guild guild)
    {
        foreach (var member in guild.Members)
        {
            if (Server.Characters.Find(member.No) is { } character)
                yield return (member, character);
        }
    }

    /// <summary>How many more it can take.</summary>
    public int RoomIn(Guild guild) => GuildUtil.GuildMemberMax(guild.LevelOf(GuildSkillElement.SkillKind.CAPACITY_EXPANSION), Server.Tables) - guild.Members.Count;

    /// <summary>Sends news to all members who are there.</summary>
    public void Notify(Guild guild, string key, params object?[] args) => Server.Presence.Notify(guild.Members.Select(member => member.No), key, args);

    /// <summary>Lets members feel at once what their guild can do, and what they have achieved by it.</summary>
    public void Recalculate(Guild guild)
    {
        foreach (var player in guild.Members.Select(member => Server.World.Find(member.No)).OfType<Player>())
        {
            player.ShowStatus();
            Deeds.Look(player);
        }
    }

    /// <summary>Lets clients ask anew what the members of a guild belong to.</summary>
    public void Renew(Guild guild) => guild.Members.ForEach(member => Renew(member.No));

    /// <summary>Lets clients ask anew for the guild of a character: its own, and those of all who see it.</summary>
    public void Renew(int characterNo)
    {
        Server.Presence.Send(characterNo, new CommandPacket("guild_name_update", []));
        if (Server.World.Find(characterNo) is not { } player)
            return;
        player.ShowStatus();
        Looks.Renew(player);
    }

    /// <summary>What players write for others, without what has no place there.</summary>
    public string Clean(string? text, int most)
    {
        text = Server.Tables.wordNGChatData.ChangeString(CommonUtilBase.ReplaceInvalidChars(text ?? ""));
        return text.Length > most ? text[..most] : text;
    }
}
