using System.Globalization;

namespace GELM;

/// <summary>Shows the public data of a guild, on pages and in rows.</summary>
public sealed class GuildCard : Component
{
    [Bound] Text nameText = null!, memberText = null!, rankText = null!, combatPotentialText = null!;
    [Bound] Text? masterNameText;
    [Bound] ProfileIcon? profileIconLoader;
    TaskHandle? emblem;

    /// <summary>Shows the data from the guild's advertisement for members, until the complete data of the guild have been loaded.</summary>
    public void Show(GuildRecruitListRespons.GuildRecruitInfo recruit)
    {
        Show(recruit.name, recruit.lv);
        memberText.Value = "";
        combatPotentialText.Value = "";
        masterNameText?.Value = "";
        profileIconLoader?.SetGuildIconDefault();
        emblem?.Stop();
    }

    public void Show(GuildInfoGetRespons guild)
    {
        Show(guild.info.name, guild.info.lv);
        memberText.Value = string.Create(CultureInfo.InvariantCulture, $"{guild.member_infoS!.Length}/{GuildUtil.GuildMemberMax(guild.info.extend_member_lv)}");
        combatPotentialText.Value = $"{guild.info.guild_inspection:#,0}";
        masterNameText?.Value = Markup.Escape(guild.guild_master_info.name ?? "");
        if (profileIconLoader.Exists())
            RestartTask(ref emblem, profileIconLoader.LoadGuildIconImage(guild.info.cdn_dir));
    }

    void Show(string? name, int level)
    {
        nameText.Value = Markup.Escape(name ?? "");
        rankText.Value = level.ToString(CultureInfo.InvariantCulture);
    }
}
