/// <summary>Latest lines of the chat beside the dialog for writing, since the main screen with its log is hidden then.</summary>
public sealed class RecentChat : Component
{
    const int MostLines = 4;

    [Bound] Text _lines = null!;

    static ChatDatas Chat => GameSystem.inst.chatDatas;

    protected override void OnCreate()
    {
        Follow(Chat.onLogAdded, _ => Show());
        Show();
    }

    void Show()
    {
        _lines.Value = string.Join('\n', Chat.displayDatas.TakeLast(MostLines)
            .Select(line => line.name.Length > 0 ? $"<b>{line.name}</b>: {line.showMessage}" : line.showMessage));
        Object.Active = _lines.Value.Length > 0;
    }
}
