using System.Collections;
using static GuildMemberInfo;
using static Morvik.SortUtil;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>
/// Lists the members of a guild: first the master, then the deputies, then all others in the order that the player chooses. Each row
/// appears as soon as the server has sent the member's profile.
/// </summary>
public sealed class GuildMemberList : Component
{
    static readonly TableData[] sortTypes = [FriendSearchUI9, BlackListSearchUI4, BlackListSearchUI5, FriendSearchUI4, GuildMemberInfoUI15, GuildMemberInfoUI16];

    readonly Dictionary<int, GetCharacterProfileRespons> profiles = [];
    GuildInfo guildInfo;
    GuildMemberInfo[] memberInfos = [];
    TaskHandle? build;

    /// <summary>
    /// Player ID of the member whose profile was opened last. The profile is loaded again, because players can change their own profile
    /// there.
    /// </summary>
    int visited;

    /// <summary>Callback that opens a member's profile, given by player ID.</summary>
    public Action<int>? openProfile { get; set; }

    GuildMemberContentView View => Get<GuildMemberContentView>()!;

    public static GuildMemberList Of(GuildMemberContentView view) => view.Object.GetOrAdd<GuildMemberList>();

    public void Show(GuildInfo info, GuildMemberInfo[] members)
    {
        guildInfo = info;
        memberInfos = members;
        // Keeps profiles that are already loaded, so that all rows appear at once and the list does not jump.
        foreach (var former in profiles.Keys.Except(members.Select(member => member.charactor_no)).ToArray())
            profiles.Remove(former);
        var most = GuildUtil.GuildMemberMax(info.extend_member_lv);
        View.memberCountLabel.Value = $"{GetStringTable(GuildMemberInfoUI7)} {members.Length}/{most}";
        View.memberLoginLabel.Value = $"{GetStringTable(GuildInfoUI27)} {members.Count(member => member.login_active)}/{most}";
        CreateMemberList();
    }

    /// <summary>Sorts the members in the order of their rows.</summary>
    internal static List<GuildMemberInfo> Sorted(IEnumerable<GuildMemberInfo> members, int leaderNo, int type)
    {
        var all = members.ToList();
        var others = all.FindAll(member => member.charactor_no != leaderNo && member.sub_leader_flg != Deputy);
        switch (type)
        {
            case 0: SortDateAsc(others, member => member.login_date); break;
            case 1: SortNumberAsc(others, member => member.lv, isSameChange: true); break;
            case 2: SortNumberDesc(others, member => member.lv, isSameChange: true); break;
            case 3: SortString(others, member => member.name); break;
            case 4: SortNumberAsc(others, member => member.charactor_no, isSameChange: true); break;
            case 5: others.Sort((a, b) => b.total_payment.CompareTo(a.total_payment)); break;
        }
        var deputies = all.Where(member => member.charactor_no != leaderNo && member.sub_leader_flg == Deputy);
        return [.. all.Where(member => member.charactor_no == leaderNo), .. deputies, .. others];
    }

    protected override void OnCreate()
    {
        View.sortCategoryDropdown.ClearOptions();
        View.sortCategoryDropdown.AddOptions(sortTypes.Select(type => GetStringTable(type)));
        View.sortCategoryDropdown.OnValueChanged.Add(_ => CreateMemberList());
    }

    /// <summary>Builds the rows again in the chosen order. If an earlier call is still adding rows, it is stopped.</summary>
    void CreateMemberList() => RestartTask(ref build, CreateMemberList(Sorted(memberInfos, guildInfo.leader_no, View.sortCategoryDropdown.Value)));

    IEnumerator CreateMemberList(List<GuildMemberInfo> members)
    {
        if (profiles.ContainsKey(visited))
            yield return CommonApi.GetCharacterProfileStart(reply => profiles[visited] = reply, visited);
        var selected = EventSystem.Current?.Selected?.GetAbove<GuildMemberBar>()?.playerNo;
        View.ResetBarList();
        foreach (var member in members)
        {
            if (!profiles.ContainsKey(member.charactor_no))
                yield return CommonApi.GetCharacterProfileStart(reply => profiles[member.charactor_no] = reply, member.charactor_no);
            var bar = AddBar(member, profiles.GetValueOrDefault(member.charactor_no));
            if (member.charactor_no == selected)
                CanvasManager.instance.LeadTo(bar.Object.GetBelow<Button>());
        }
    }

    GuildMemberBar AddBar(GuildMemberInfo member, GetCharacterProfileRespons? profile)
    {
        var bar = View.CreateBar();
        var player = PlayerListData.Convert(member);
        player.message = profile?.info.message ?? "";
        player.cdn_dir = profile?.info.cdn_dir ?? "";
        bar.SetInfo(player);
        var isMaster = member.charactor_no == guildInfo.leader_no;
        var isDeputy = member.sub_leader_flg == Deputy;
        bar.SetRole(GetStringTable(isMaster ? GuildInfoUI28 : isDeputy ? GuildInfoUI29 : member.permission_scout ? GuildMemberInfoUI8 : GuildMemberInfoUI9),
            isMaster ? "CrownIcon" : isDeputy ? "StarIcon2" : null);
        bar.OnClickBar.Add(_ =>
        {
            visited = member.charactor_no;
            openProfile?.Invoke(visited);
        });
        return bar;
    }
}
