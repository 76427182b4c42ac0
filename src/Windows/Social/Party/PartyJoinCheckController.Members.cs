using System.Collections;
using static Morvik.SortUtil;

namespace GELM;

// The page with the party's members.
public partial class PartyJoinCheckController
{
    static readonly SortType[] sortTypes =
        [SortType.Default, SortType.Name, SortType.LvAsc, SortType.LvDesc, SortType.Job, SortType.id, SortType.LoginAsc, SortType.LoginDesc];

    readonly List<GetCharacterProfileRespons> memberProfileList = [];

    IEnumerator SetPartyMemberInfoTask(long partyNo)
    {
        PartyInfoFromPartyNoResponse.MemberInfo[] members = [];
        yield return CommonApi.GetPartyMemberInfoFromPartyNo((_, found) => members = found ?? [], partyNo);
        foreach (var member in members)
            yield return CommonApi.GetCharacterProfileStart(memberProfileList.Add, member.character_no);
    }

    void ShowMembers(PlayerListContentViewController page)
    {
        page.onClickCell.Add(row => ProfileWindowController.Create(row.characterProfileRespons!.info.character_no, navi: frameWindowNavigation));
        page.onChangeSortType.Add(index => UpdateGuldMemberList(sortTypes[index], page));
        page.SetMemberCount(GlobalResources.instance.constData.partyMaxMember, memberProfileList.Count);
        page.SetSortLabels(SortTitles(sortTypes));
        UpdateGuldMemberList(SortType.Default, page);
    }

    void UpdateGuldMemberList(SortType sortType, PlayerListContentViewController page)
    {
        switch (sortType)
        {
            case SortType.Name: SortString(memberProfileList, member => member.info.character_name); break;
            case SortType.LvAsc: SortNumberAsc(memberProfileList, member => member.info.level, isSameChange: true); break;
            case SortType.LvDesc: SortNumberDesc(memberProfileList, member => member.info.level, isSameChange: true); break;
            case SortType.Job: SortString(memberProfileList, member => GlobalResources.instance.jobData.FindByJobID(member.info.job_no)?.name); break;
            case SortType.id: SortNumberAsc(memberProfileList, member => member.info.character_no, isSameChange: true); break;
            case SortType.LoginAsc: SortDateAsc(memberProfileList, member => member.info.login_date); break;
            case SortType.LoginDesc: SortDateDesc(memberProfileList, member => member.info.login_date); break;
            default: SortNumberDesc(memberProfileList, member => member.info.character_no == partyInfo.leader_no ? 1 : 0, isSameChange: true); break;
        }
        page.ClearCellAll();
        foreach (var member in memberProfileList)
        {
            var row = PlayerListCellViewController.Create();
            row.characterProfileRespons = member;
            page.AddCell(row);
        }
    }
}
