/*
 * Shows one row for each achievement by copying a template row, followed by a total, or a message
 * when there are none. OnCreate hides the template and puts the list in its empty state, so the
 * view is usable before the first real UpdateContent.
 */
using SystemExtension.GameNumber;
using static StringTable.TableData;

namespace GELM.AchievementEffect;

/// <summary>Achievements that gave points of one kind, with the total.</summary>
public sealed class CellListView : Component
{
    [Bound] Text _titleText = null!, _nonContentText = null!;
    [Bound] ScrollView _scrollRect = null!;
    [Bound] CellView _cell = null!, _totalCell = null!;

    public void UpdateContent(string title, IReadOnlyCollection<AchievementElement> deeds)
    {
        _titleText.Value = title;
        _nonContentText.Object.Active = deeds.Count == 0;
        _scrollRect.Object.Active = deeds.Count > 0;
        // Copies from the previous call are removed first; otherwise a second call would add its
        // rows below the old ones.
        _cell.Object.Parent!.ClearCopies();
        foreach (var deed in deeds)
            _cell.AddCopy().Show(deed.name, deed.etcRewardCount.DigitText());
        if (deeds.Count > 0)
            _totalCell.Show(StringTable.GetStringTable(CorrectionEffectUI2), deeds.Sum(deed => deed.etcRewardCount).DigitText());
    }

    protected override void OnCreate()
    {
        _cell.Object.Active = false;
        _nonContentText.Value = StringTable.GetStringTable(Common_Empty_Message);
        _totalCell.Show("", "");
        UpdateContent("", []);
    }
}
