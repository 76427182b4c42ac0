using System.Collections;

namespace GELM;

/// <summary>The page with the guilds of an alliance.</summary>
public sealed class GuildAllianceContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/GuildMenu/GuildAllianceContentView";

    [Bound] Text _leaderGuildNameText = null!;
    [Bound] ScrollView _memberList = null!;

    public IEnumerator UpdateContent(AllianceData alliance, FrameWindowNavigation navigation)
    {
        var guilds = new List<GuildInfoGetRespons>();
        yield return CommonUtilBase.WhileConnecting(Load(alliance.alli_no, guilds));
        Show(alliance, guilds, navigation);
    }

    internal void Show(AllianceData alliance, List<GuildInfoGetRespons> guilds, FrameWindowNavigation? navigation)
    {
        _leaderGuildNameText.Value = Markup.Escape(alliance.guild_name ?? "");
        _memberList.Content!.Object.ClearCopies();
        foreach (var guild in guilds)
            GuildProfileCell.Create(_memberList.Content!.Object, guild, navigation);
    }

    static IEnumerator Load(int allianceNo, List<GuildInfoGetRespons> guilds)
    {
        AllianceData[] members = [];
        yield return Morvik.ServerAPI.AllianceMemberInfo(reply => members = reply.infoS!, allianceNo);
        foreach (var member in members)
            yield return Morvik.ServerAPI.GuildInfo(guilds.Add, member.guild_no, true, true, true);
    }
}
