/// <summary>Puts the icon of the quick ways on the main screen. There are no events to be listed yet.</summary>
public static class PickupEventListExec
{
    /// <summary>Opens the quick ways.</summary>
    public static Func<SceneObject> createMenu { get; set; } = null!;

    /// <summary>Whether the icon is offered in the current field.</summary>
    public static bool IsCreateField() => SceneManager.inst is { currentField: not null, isInstanceField: false, isCurrentTutorialMap: false };

    public static void Create()
    {
        if (UIManager.inst.mainUI is not { } screen)
            return;
        var icon = ConvenienceIcon.CreateSystemMenu();
        icon.OnCllickFunc.Add(OpenMenu);
        screen.RegistEventIcon(EventIconGridType.Convenience, icon.Object);
    }

    static void OpenMenu()
    {
        var game = GameSystem.inst;
        if (!PlayerController.inst.isDead && !game.activeConveniWindow && !game.nowWindowManager.Exists())
            game.conveniWindow = createMenu();
    }
}
