/// <summary>A list of rows with two texts each, which cannot be selected.</summary>
public class BothendListView : Component
{
    const float LineHeight = 34;

    [Bound] ScrollView _scrollRect = null!;

    SceneObject content => _scrollRect.Content!.Object;

    public void Add(string name, string value, Color color)
    {
        var cell = BothEndsTextCellView.Create(content);
        cell.leftText.Value = name.TrimEnd();
        cell.layoutElement!.PreferredHeight += LineHeight * cell.leftText.Value.Count(letter => letter == '\n');
        cell.rightText.Value = value;
        cell.leftText.Color = color;
        cell.rightText.Color = color;
        cell.button.Interactable = false;
        cell.button.Get<Image>()?.Enabled = false;
    }

    public void Add(string name, Color color) => Add(name, "", color);

    public void Clear() => GelmUtil.DestroyAllChildren(content);
}
