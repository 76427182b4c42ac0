/*
 * Measures the texts below its object that may shrink, and on every late update gives all of them
 * the smallest share found, measuring again only what has changed.
 */
namespace Engine;

/// <summary>Shrinks all texts below its object by the same factor, so that the longest one fits.</summary>
[HookOrder(Late = 900)]
public sealed class EvenTexts : Component
{
    record struct Label(Text Text, string Value, float Size, Vector2 Box, float Share);

    readonly List<Label> _labels = [];
    int _structure = -1;

    protected override void OnLateUpdate()
    {
        if (_structure != UiChanges.Structure)
            Collect();
        // Starts at 1, so texts are never enlarged. Shares of 1, 0.8 and 0.9 give 0.8 for all,
        // which is only known after the whole loop.
        var share = 1f;
        for (var i = 0; i < _labels.Count; i++)
        {
            var (text, value, size, box, _) = _labels[i];
            // Compares references because that is cheap; an equal but new string merely costs
            // another measurement.
            if (!ReferenceEquals(value, text.Value) || size != text.FontSize || box != text.Rect.Size)
                _labels[i] = Measure(text);
            share = Math.Min(share, _labels[i].Share);
        }
        foreach (var label in _labels)
            label.Text.Share = share;
    }

    void Collect()
    {
        _structure = UiChanges.Structure;
        var count = 0;
        Find(Object, ref count);
        // Cuts off entries left over from a longer list.
        _labels.RemoveRange(count, _labels.Count - count);
    }

    // Keeps the results for texts that were measured before, because most changes do not concern them.
    void Find(SceneObject thing, ref int count)
    {
        if (!thing.Active)
            return;
        // Texts without a smallest size below their font size cannot shrink, so they neither count
        // nor change.
        if (thing.Get<Text>() is { } text && text.SmallestSize > 0 && text.SmallestSize < text.FontSize)
        {
            if (count == _labels.Count)
                _labels.Add(Measure(text));
            else if (_labels[count].Text != text)
                _labels[count] = Measure(text);
            count++;
        }
        for (var i = 0; i < thing.Children.Count; i++)
            Find(thing.Children[i], ref count);
    }

    static Label Measure(Text text)
    {
        var box = text.Rect.Size;
        // Divides the size that fits by the size without a lower limit: 16 / 20 gives 0.8. Empty
        // texts and boxes without width give 1, so they do not shrink the others.
        var share = text.Value.Length == 0 || box.X <= 0 ? 1 : Text.Try(text.Value, text.Settings, box).Size / Text.Try(text.Value, text.Settings with { SmallestSize = 0 }, box).Size;
        return new(text, text.Value, text.FontSize, box, share);
    }
}
