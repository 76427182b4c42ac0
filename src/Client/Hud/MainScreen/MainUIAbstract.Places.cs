/*
 * Hangs icons and PvP panels under fixed root objects and removes them by destroying everything
 * below a root, so no list of them is kept. The exit button is already part of the screen and is
 * only given its action and shown or hidden. The safe mode window is created on demand and
 * destroys itself through EndButterySafe when it reports its end.
 */
namespace GELM;

// Lets other features add icons, panels and buttons to the main screen.
public partial class MainUIAbstract
{
    public ButterySafeModeWindow? butterySafeModeWindow { get; set; }
    public bool exitButtonExist => _exitButton.Object.Active;

    public void CreateExitButton(Action clickAction)
    {
        // Drops the action of an earlier caller, so that a click runs only the latest one.
        _exitButton.OnClick.Clear();
        _exitButton.OnClick.Add(clickAction);
        _exitButton.Object.Active = true;
    }

    public void DestroyExitButton() => _exitButton.Object.Active = false;

    public void RegistEventIcon(EventIconGridType gridType, SceneObject icon)
    {
        // An icon whose grid type has no root keeps its old parent.
        if (RootOf(gridType) is { } root)
            icon.SetParent(root, keepWorld: false);
    }

    public void DestroyEventIcon()
    {
        foreach (var gridType in Enum.GetValues<EventIconGridType>())
            DestroyChildren(RootOf(gridType)!);
    }

    public void RegistPvpPanel(SceneObject panel) => panel.SetParent(_pvControllerRoot, keepWorld: false);
    public void DestroyPvpPanel() => DestroyChildren(_pvControllerRoot);

    public void StartButterySafe()
    {
        if (butterySafeModeWindow.Exists())
            return;
        butterySafeModeWindow = ButterySafeModeWindow.Create();
        butterySafeModeWindow.onFinishEvent.Add(EndButterySafe);
    }

    public void EndButterySafe()
    {
        if (butterySafeModeWindow.Exists())
            butterySafeModeWindow.Object.Destroy();
    }

    public Vector2? GetMenuIconScreenPosition(MenuIconDatas.IconKind type)
    {
        if (menuIconPanel.iconList.Find(icon => icon.type == type) is not { } icon || !icon.Object.ActiveInHierarchy)
            return null;
        var at = ScreenSpace.FromWorld(icon.Transform.Position, CanvasManager.instance.uiCamera);
        // The edges count as inside: on a screen 1920 wide, X = 1920 still gives a position and
        // 1921 gives null.
        return at.X >= 0 && at.Y >= 0 && at.X <= Screen.Main.Width && at.Y <= Screen.Main.Height ? at : null;
    }

    SceneObject? RootOf(EventIconGridType gridType) => gridType switch
    {
        EventIconGridType.Sale => shortcutMenuPanel.noticeSaleButtonRoot.Object,
        EventIconGridType.Convenience => shortcutMenuPanel.convenienceButtonRoot.Object,
        EventIconGridType.Room => _myRoomIconRoot,
        _ => null,
    };

    static void DestroyChildren(SceneObject root)
    {
        // Works on a copy of the list, because destroying a child may change the list during the
        // loop.
        foreach (var child in root.Children.ToArray())
            child.Destroy();
    }
}
