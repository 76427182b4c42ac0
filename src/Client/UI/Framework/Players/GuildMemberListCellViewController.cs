namespace GELM;

/// <summary>
/// Fills the card of a guild member. The online state and the rank come from the guild, which knows them better than the player's profile.
/// </summary>
public class GuildMemberListCellViewController : PlayerListCellViewController
{
    GuildMemberInfo _guildMemberInfo;

    public virtual GuildMemberInfo guildMemberInfo
    {
        get => _guildMemberInfo;
        set
        {
            _guildMemberInfo = value;
            UpdateGuildMemberInfo(value);
        }
    }

    public static GuildMemberListCellViewController Create(GetCharacterProfileRespons profile, GuildMemberInfo memberInfo)
    {
        var cell = Create<GuildMemberListCellViewController>();
        cell.characterProfileRespons = profile;
        cell.guildMemberInfo = memberInfo;
        return cell;
    }

    protected virtual void UpdateGuildMemberInfo(GuildMemberInfo member)
    {
        contentView.loginText.Value = GuildUtil.GetLoginStatus(member.login_active, member.autohunt_flag, member.login_date);
        var rank = member.sub_leader_flg switch { GuildMemberInfo.Deputy => "StarIcon", GuildMemberInfo.Master => "CrownIcon", _ => null };
        contentView.degreeIconImage.Enabled = rank is not null;
        if (rank is not null)
            contentView.degreeIconImage.Sprite = SpritePackManager.instance.GetSprite(SpritePackManager.AtlasType.Icon, rank);
    }
}
