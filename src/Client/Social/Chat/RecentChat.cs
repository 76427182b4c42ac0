/// <summary>Shows the latest chat lines beside the dialog for writing, because the main screen with the chat log is hidden then.</summary>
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
