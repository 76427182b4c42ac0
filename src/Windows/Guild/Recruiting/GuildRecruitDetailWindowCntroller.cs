using System.Collections;
using static GuildRecruitListRespons;
using static Morvik.SortUtil;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window of a guild that looks for members, with its member list.</summary>
public sealed class GuildRecruitDetailWindowCntroller : FrameWindowController
{
    public enum Category
    {
        Recruit,
        Members,
    }

    static readonly SortType[] sortTypes =
        [SortType.Default, SortType.id, SortType.Job, SortType.LoginAsc, SortType.LoginDesc, SortType.LvAsc, SortType.LvDesc, SortType.Name];

    readonly Dictionary<int, GetCharacterProfileRespons> characterProfileCache = [];
    GuildInfoGetRespons guildInfoGetRespons = null!;
    GuildRecruitInfo guildRecruitInfo;
    GuildApplicationGetRespons guildApplicationGetRespons = null!;
    TaskHandle? listing;

    /// <summary>Raised with the application when the player has applied to the guild.</summary>
    public GameEvent<GuildApplicationGetRespons> onJoinRequest { get; } = new();

    public override string frameTitle => GetStringTable(GuildBoardMenuUI3);

    public static GuildRecruitDetailWindowCntroller Create(
        GuildInfoGetRespons guild, GuildRecruitInfo recruit, GuildApplicationGetRespons application,
        FrameWindowNavigation navi)
    {
        var window = Create<GuildRecruitDetailWindowCntroller>(navi);
        window.guildInfoGetRespons = guild;
        window.guildRecruitInfo = recruit;
        window.guildApplicationGetRespons = application;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        AddCategory((int)Category.Recruit, GetStringTable(GuildBoardMenuUI6), "", UiWindowNameEnum.GuildBoardMenu).categoryView.SetIcon("item-scroll");
        AddCategory((int)Category.Members, GetStringTable(GuildBoardMenuUI7), "", UiWindowNameEnum.GuildBoardMenu).categoryView.SetIcon("menu-friends");
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        SelectCategoryById((int)Category.Recruit);
        yield break;
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info) => info.id == (int)Category.Recruit ? CreateRecruit() : CreateMembers();

    GuildRecruitDetailContentView CreateRecruit()
    {
        var page = GuildRecruitDetailContentViewController.Create(guildInfoGetRespons, guildRecruitInfo, guildApplicationGetRespons);
        page.onJoinRequest.Add(application => onJoinRequest.Raise(guildApplicationGetRespons = application));
        return page.view;
    }

    PlayerListContentView CreateMembers()
    {
        var page = PlayerListContentViewController.Create();
        page.SetSortLabels(SortTitles(sortTypes));
        page.onClickCell.Add(row => ProfileWindowController.Create(((GuildMemberListCellViewController)row).guildMemberInfo.charactor_no, navi: frameWindowNavigation));
        page.onChangeSortType.Add(index => RestartTask(ref listing, List(page, sortTypes[index])));
        RestartTask(ref listing, Load(page));
        return page.view;
    }

    IEnumerator Load(PlayerListContentViewController page)
    {
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetGuildInfoStart(reply => guildInfoGetRespons = reply, guildRecruitInfo.guild_no, true, true, true));
        page.SetMemberCount(GuildUtil.GuildMemberMax(guildInfoGetRespons.info.extend_member_lv), guildInfoGetRespons.member_infoS!.Length);
        yield return List(page, SortType.Default);
    }

    // Lists the members one by one, as their profiles arrive. Profiles that are already loaded appear at once.
    IEnumerator List(PlayerListContentViewController page, SortType order)
    {
        page.ClearCellAll();
        foreach (var member in Sorted(guildInfoGetRespons.member_infoS!, order))
        {
            if (!characterProfileCache.ContainsKey(member.charactor_no))
                yield return CommonApi.GetCharacterProfileStart(reply => characterProfileCache[member.charactor_no] = reply, member.charactor_no);
            if (!page.Exists())
                yield break;
            if (characterProfileCache.TryGetValue(member.charactor_no, out var profile))
                page.AddCell(GuildMemberListCellViewController.Create(profile, member));
        }
    }

    static IEnumerable<GuildMemberInfo> Sorted(GuildMemberInfo[] members, SortType order) => order switch
    {
        SortType.Name => members.OrderBy(member => member.name),
        SortType.LvAsc => members.OrderBy(member => member.lv),
        SortType.LvDesc => members.OrderByDescending(member => member.lv),
        SortType.Job => members.OrderBy(member => GlobalResources.instance.jobData.FindByJobID(member.job_no)?.name),
        SortType.id => members.OrderBy(member => member.charactor_no),
        SortType.LoginAsc => members.OrderByDescending(member => member.login_date),
        SortType.LoginDesc => members.OrderBy(member => member.login_date),
        _ => members.OrderByDescending(member => member.sub_leader_flg),
    };
}
