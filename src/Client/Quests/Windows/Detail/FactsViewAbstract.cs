namespace GELM.Quest;

/// <summary>Tells all about something in blocks of lines.</summary>
public abstract class FactsViewAbstract : Component
{
    [Bound] QuestDetailCell _detailCell = null!;
    [Bound] SceneObject _line = null!;

    protected override void OnCreate() => _detailCell.Object.Active = _line.Active = false;

    /// <summary>Writes the lines of a block anew; a line can lead somewhere. Without lines there is no block.</summary>
    protected void Fill(SceneObject area, SceneObject parent, IEnumerable<(string text, Action? onDetail)> rows)
    {
        foreach (var old in parent.Children.Where(child => child.Active).ToArray())
            old.Destroy();
        var isFirst = true;
        foreach (var (text, onDetail) in rows)
        {
            if (!isFirst)
                _line.Clone(parent).Active = true;
            var cell = _detailCell.Object.Clone(parent);
            cell.Active = true;
            cell.Get<QuestDetailCell>()!.Show(text, onDetail);
            isFirst = false;
        }
        area.Active = !isFirst;
    }

    /// <summary>An empty text takes no room.</summary>
    protected static void Show(Text label, string text)
    {
        label.Value = text;
        label.Object.Active = text.Length > 0;
    }
}
