using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM.OfficialTournament;

/// <summary>The days on which everybody fights for points, and finds an opponent when he likes.</summary>
public sealed class QualifyRoomContentViewController : RoomContentViewController
{
    // Two teams, and the side that nobody is on.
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
