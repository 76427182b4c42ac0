using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window of any guild, with its public data and its members.</summary>
public sealed class GuildWindowController_Other : FrameWindowController
{
    public enum ContentCategory { Info, Member, Integration, Alliance }

    GuildInfo guildInfo, ownGuild;
    AllianceData alliance;
    GuildMemberInfo[] memberInfos = [];

    public int GuildNo { get; private set; }

    public override string frameTitle => GetStringTable(GuildMenuUI1);

    /// <summary>
    /// Whether the player can ask this guild to merge the player's own guild into it. Only the master of another guild can.
    /// </summary>
    bool CanAskToMerge => guildInfo.merge_request_enable && ownGuild.guild_no != guildInfo.guild_no && ownGuild.leader_no == PlayerController.inst.playerNo;

    public static GuildWindowController_Other Create(int guildNo, FrameWindowNavigation? navi = null)
    {
        var window = Create<GuildWindowController_Other>(navi);
        window.GuildNo = guildNo;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        yield return CommonUtilBase.WhileConnecting(Load());
        if (!guildInfo.enable)
        {
            // Closes the window at once, because it would stand empty behind the message.
            OkDialog.Create(null, frameTitle, GetStringTable(GuildInfoUI23));
            Close();
            yield break;
        }
        AddCategory(ContentCategory.Info, GetStringTable(GuildMenuUI1), GuildInfoContentView.Path, UiWindowNameEnum.GuildInfoExec).categoryView.SetIcon("menu-guild");
        AddCategory(ContentCategory.Member, GetStringTable(GuildMemberInfoUI7), GuildMemberContentView.Path, UiWindowNameEnum.GuildInfoExec)
            .categoryView.SetIcon("menu-friends");
        if (CanAskToMerge)
            AddCategory(() => StartTask(GuildMergeSystem.SendRequestTask(GuildNo)), ContentCategory.Integration, GetStringTable(GuildMergeUI1))
                .categoryView.SetIcon("menu-party");
        if (alliance is { alli_no: > 0, alliance_cnt: > 1 })
            AddCategory(ContentCategory.Alliance, GetStringTable(SiegeMenuUI8), GuildAllianceContentView.Path, UiWindowNameEnum.SiegeMenuWindow_EntranceRoom)
                .categoryView.SetIcon("flag-blue");
        SelectCategoryById(ContentCategory.Info);
    }

    public override void OnStartContent(CategoryInfo info)
    {
        if (info.contentView is GuildInfoContentView page)
            Show(page, guildInfo, memberInfos);
        else if (info.contentView is GuildAllianceContentView allies)
            allies.StartTask(allies.UpdateContent(alliance, frameWindowNavigation));
        else
            Show(GuildMemberList.Of((GuildMemberContentView)info.contentView!));
    }

    internal static void Show(GuildInfoContentView page, GuildInfo guild, GuildMemberInfo[] members)
    {
        page.nameLabel.Value = Markup.Escape(guild.name ?? "");
        page.AddFact(GetStringTable(GuildLevelUpInfoUI1), $"{guild.lv}");
        page.AddFact(GetStringTable(GuildMemberInfoUI7), $"{members.Length}/{GuildUtil.GuildMemberMax(guild.extend_member_lv)}");
        page.AddFact(GetStringTable(GuildInfoUI27), $"{members.Count(member => member.login_active)}/{members.Length}");
        page.AddFact(GetStringTable(GuildInfoUI25), $"{guild.guild_inspection:#,0}");
        page.AddFact(GetStringTable(GuildInfoUI26), Morvik.DateUtil.DateTextFromSeconds(guild.create_date, "yyyy.MM.dd"));
        page.NoticeValueLabel.Value = string.IsNullOrEmpty(guild.message) ? GetStringTable(GuildInfoUI10)
            : Markup.Escape(GlobalResources.instance.wordNGChatData.ChangeString(guild.message));
        page.StartTask(page.guildIcon.LoadGuildIconImage(guild.cdn_dir));
    }

    void Show(GuildMemberList members)
    {
        members.openProfile = no => ProfileWindowController.Create(no, navi: frameWindowNavigation).ShowGuildInfo = false;
        members.Show(guildInfo, memberInfos);
    }

    IEnumerator Load()
    {
        yield return CommonApi.GetGuildInfoStartWithTrap((info, members) => (guildInfo, memberInfos) = (info, members), GuildNo, true, true, true);
        if (PlayerController.inst.guildNo is not 0 and var own)
            yield return CommonApi.GetGuildInfoStartWithTrap((info, _) => ownGuild = info, own, false, false, false);
        var allianceNo = 0;
        yield return Morvik.ServerAPI.CharacterProfile(master => allianceNo = master.info.alli_no, guildInfo.leader_no);
        if (allianceNo > 0)
            yield return Morvik.ServerAPI.AllianceInfo(reply => alliance = reply.info, allianceNo);
    }
}
