/*
 * Shows one Param in three labels, which the setter of data rewrites together; null turns the row
 * into a notice without member count or leader.
 */
namespace GELM;

/// <summary>Row for a quest room in which help is wanted.</summary>
public sealed class ReliefBoardListBar : ButtonControlBase<ReliefBoardListBar>
{
    [Bound] Text _questLabel = null!, _memberLabel = null!, _leaderLabel = null!;

    public ReliefBoardController.Param? data
    {
        get;
        set
        {
            field = value;
            _questLabel.Value = value?.quest.name ?? StringTable.GetStringTable(StringTable.TableData.RescueBoardUI13);
            // Three players in a room for four give "3/4".
            _memberLabel.Value = value is null ? "" : $"{value.reliefInfo.currentJoin}/{value.reliefInfo.maxJoin}";
            _leaderLabel.Value = Markup.Escape(value?.profile.info.character_name ?? "");
        }
    }
}
