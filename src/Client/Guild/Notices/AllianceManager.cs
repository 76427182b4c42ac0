using System.Collections;

namespace GuildPushNotifications;

/// <summary>Guilds to which a member can send a message: the player's own guild and the guilds of its alliance.</summary>
public sealed class AllianceManager(Component behaviour)
{
    /// <param name="id">ID of the guild.</param>
    /// <param name="name">Name of the guild.</param>
    /// <param name="mustSelect">Whether the guild always receives the message. This is true for the player's own guild.</param>
    public readonly record struct Info(int id, string name, bool mustSelect);

    readonly List<Info> _guildInfos = [];
    int m_alliance_no;

    public GuildInfo myGuildInfo { get; private set; }
    public Info[] guildInfos => [.. _guildInfos];
    public bool is_fromed_alliance => m_alliance_no > 0;

    public TaskHandle Update(Action callback) => behaviour.StartTask(UpdateTask(callback));

    IEnumerator UpdateTask(Action callback)
    {
        m_alliance_no = 0;
        _guildInfos.Clear();
        yield return CommonUtilBase.WhileConnecting(Ask());
        callback();
    }

    IEnumerator Ask()
    {
        yield return CommonApi.GetGuildInfoStart((info, _) => myGuildInfo = info, 0, false);
        yield return CommonApi.SiegeGetAllianceInfo(alliance => m_alliance_no = alliance.alli_no, 0);
        if (!is_fromed_alliance)
            yield break;
        yield return CommonApi.SiegeGetAllianceGuild(guilds =>
        {
            _guildInfos.Add(new(myGuildInfo.guild_no, myGuildInfo.name ?? "", mustSelect: true));
            _guildInfos.AddRange(guilds.Where(guild => guild.guild_no != myGuildInfo.guild_no)
                .Select(guild => new Info(guild.guild_no, guild.guild_name ?? "", mustSelect: false)));
        }, m_alliance_no);
    }
}
