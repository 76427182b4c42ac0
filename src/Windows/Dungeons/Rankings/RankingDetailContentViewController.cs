using System.Collections;
using static StringTable.TableData;

namespace GELM.Dungeon;

/// <summary>Shows the ranking of a dungeon, and the players of the chosen entry.</summary>
public sealed class RankingDetailContentViewController : FrameContentViewControllerAbstract
{
    DungeonData dungeonData = null!;
    DungeonElement dungeonElement = null!;
    bool isLastWeek;
    TaskHandle? members;

    public RankingDetailContentView contentView => field ??= Get<RankingDetailContentView>()!;

    public static RankingDetailContentViewController Create() => RankingDetailContentView.Create().GetOrAddComponent<RankingDetailContentViewController>();

    public void UpdateContent(DungeonData dungeonData, DungeonElement dungeonElement, DungeonRankingInfo rankingInfo, bool isLastWeek)
    {
        this.dungeonData = dungeonData;
        this.dungeonElement = dungeonElement;
        this.isLastWeek = isLastWeek;
        contentView.weekDropdown.SetSilently(isLastWeek ? 1 : 0);
        contentView.rankingScrollRect.Content!.Object.ClearCopies();
        var scores = rankingInfo.scoreInfos ?? [];
        var hasScores = scores.Length > 0;
        contentView.leftArea.Active = hasScores;
        contentView.rightArea.Active = hasScores;
        contentView.noContentText.Object.Active = scores.Length == 0;
        for (var i = 0; i < scores.Length; i++)
        {
            var row = scores[i];
            var cell = contentView.AddCell();
            cell.UpdateContent(dungeonElement, row, i + 1);
            var focus = cell.toggle.GetOrAddComponent<PressedByFocus>();
            cell.toggle.OnValueChanged.Add(isOn =>
            {
                if (isOn)
                    RestartTask(ref members, CommonUtilBase.WhileConnecting(ShowMembers(row, focus)));
            });
            if (i == 0)
                cell.toggle.IsOn = true;
        }
    }

    protected override void OnCreate()
    {
        contentView.rankingTitle.Value = StringTable.GetStringTable(IntegrateRoomHeader5);
        contentView.memberTitle.Value = StringTable.GetStringTable(IntegrateRoomHeader6);
        contentView.descText.Value = StringTable.GetStringTable(IntegrateRankingDesc);
        contentView.noContentText.Value = StringTable.GetStringTable(Common_Empty_Message);
        contentView.weekDropdown.AddOptions(RankingListContentView.weekDropdownItemList);
        contentView.weekDropdown.OnValueChanged.Add(value => StartTask(ChangeWeek(value > 0)));
    }

    IEnumerator ChangeWeek(bool isLastWeek)
    {
        DungeonRankingInfo ranking = default;
        yield return CommonUtilBase.WhileConnecting(dungeonData.DungeonRanking(found => ranking = found, dungeonElement.id, isLastWeek, isForce: false));
        UpdateContent(dungeonData, dungeonElement, ranking, isLastWeek);
    }

    IEnumerator ShowMembers(DungeonRankingScoreInfo row, PressedByFocus focus)
    {
        var list = contentView.memberScrollRect.Content!.Object;
        list.ClearCopies();
        focus.next = null;
        contentView.memberListArea.Active = row.memberInfos is not null;
        var numbers = (row.memberInfos ?? []).Select(member => member.id).ToArray();
        // For guilds and alliances, the server is asked which of their many members took part in the battle.
        if (dungeonElement is TechnicalBattleElement { joinGroupType: DungeonElement.JoinGroupType.Guild })
            yield return CommonApi.TechnicalBattleGuildMenberListStart(Keep, dungeonElement.id, row.leaderInfo.id, isLastWeek);
        else if (dungeonElement is TechnicalBattleElement { joinGroupType: DungeonElement.JoinGroupType.Alliance })
            yield return CommonApi.TechnicalBattleAllianceMenberListStart(Keep, dungeonElement.id, row.leaderInfo.id, isLastWeek);
        foreach (var number in numbers.Where(number => number > 0))
        {
            GetCharacterProfileRespons? profile = null;
            yield return dungeonData.CharacterProfile(reply => profile = reply, number, isForce: false);
            if (profile is null)
                continue;
            var cell = PlayerListCellViewController.Create();
            cell.Object.SetParent(list, keepWorld: false);
            cell.contentView.commentAreaObj.Active = false;
            focus.next ??= cell.contentView.button;
            cell.onClick.Add(_ => ProfileWindowController.Create(profile, navi: frameWindowController.frameWindowNavigation));
            yield return cell.UpdateContents(profile, waitIconLoad: false);
        }

        void Keep(TechnicalBattleMemberListResponse reply) => numbers = [.. reply.infoS!.Select(member => member.character_no)];
    }
}
