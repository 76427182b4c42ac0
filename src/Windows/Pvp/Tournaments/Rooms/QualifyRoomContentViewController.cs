using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM.OfficialTournament;

/// <summary>The page with the qualifying battles, for which players can search an opponent at any time during the given hours.</summary>
public sealed class QualifyRoomContentViewController : RoomContentViewController
{
    // Only battles with at least two teams are listed. The server's number is one higher, because it includes a team that might still join.
    protected override int leastTeams => 3;

    public static QualifyRoomContentViewController Create() => Create<QualifyRoomContentViewController>("RoomContentView");

    protected override void ShowMatching()
    {
        contentView.matchingLabel.Value = $"■{GetStringTable(OfficialPvPRoomUI4)}({GetStringTable(Common_Remain_Show, battlesLeft)})";
        contentView.matchingLabel.Object.Active = tournamentData.inQualifyBattle;
        contentView.matchingButton.Object.Active = tournamentData.inQualifyBattle;
        contentView.matchingButton.Interactable = battlesLeft > 0;
    }

    protected override IEnumerator DescribeSchedule(Action<string> dst)
    {
        dst(tournamentData is { inQualifyBattle: false, qualifyPvRulesElement: { } rule }
            ? Meta.MakeQualifyBattleScaduleText(tournamentData.pvpElement, rule) : GetStringTable(OfficialPvPRoomUI20));
        yield break;
    }
}
