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
        Clear(parent);
        var isFirst = true;
        foreach (var (text, onDetail) in rows)
        {
            if (!isFirst)
                _line.Clone(parent).Active = true;
            Copy(_detailCell, parent).Show(text, onDetail);
            isFirst = false;
        }
        area.Active = !isFirst;
    }

    protected static void Clear(SceneObject block)
    {
        foreach (var old in block.Children.Where(child => child.Active).ToArray())
            old.Destroy();
    }

    protected static QuestDetailCell Copy(QuestDetailCell template, SceneObject block)
    {
        var cell = template.Object.Clone(block);
        cell.Active = true;
        return cell.Get<QuestDetailCell>()!;
    }

    /// <summary>An empty text takes no room.</summary>
    protected static void Show(Text label, string text)
    {
        label.Value = text;
        label.Object.Active = text.Length > 0;
    }
}
