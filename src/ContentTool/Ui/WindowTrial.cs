using ContentTool.Build;
using Engine;
using GELM;

namespace ContentTool.Ui;

/// <summary>
/// Opens windows without displaying them, with texts as long as in other languages, and checks their layout as a player would see it.
/// </summary>
static class WindowTrial
{
    /// <summary>Number of frames that a window needs to fade in or out.</summary>
    const int Frames = 20;

    /// <summary>Whether the user interface and its texts have been built. No window can be opened without them.</summary>
    public static bool IsPossible(StepContext context) =>
        File.Exists(Path.Combine(context.Output, StringTable.GetLanguageZipName(LanguageType.English))) && File.Exists(Path.Combine(Templates.Folder, "GELM/GELM.xml"));

    /// <summary>Loads the texts, so that templates can refer to them.</summary>
    public static void Begin(StepContext context)
    {
        GameLoop.Reset();
        Screen.Main.Resize(1920, 1080);
        WindowPreview.LoadTexts(context.Output, LanguageType.English);
        Templates.TextOf = key => StringTable.GetStringTable(key) is { Length: > 0 } text ? text
            : StringTable.GetSystemString(key, "") is { Length: > 0 } systemText ? systemText
            : null;
        LongerTexts.Begin();
    }

    public static void End()
    {
        Templates.TextOf = null;
        Text.Renewed = null;
        GameLoop.Reset();
    }

    public static void Run(StepContext context, string path)
    {
        var window = WindowPreview.Place(path);
        Step();
        foreach (var (part, text) in WindowFaults.InLayout(window))
            Report(part, "With texts 30 % longer than the English ones: " + text);
        if (window.Get<UIPanel>() is { } panel)
        {
            EventSystem.Current!.Select(null);
            panel.SelectFirstObject();
            // Selects the menus of the main screen for this check. Normally nothing is selected there at first, because the gamepad moves
            // the character.
            if (panel is IMainUI { } screen)
                screen.GetFirstFocusObject()?.Get<Selectable>()?.Select();
            foreach (var (part, text) in WindowFaults.InNavigation(window))
                Report(part, text);
        }
        window.Destroy();
        Step();

        void Report(SceneObject part, string text)
        {
            var place = PlaceOf(part);
            context.Error("ui/" + (place?.File ?? path + ".xml"), place?.Line ?? 0, $"'{part.Name}': {text}");
        }
    }

    /// <summary>
    /// Returns the line of a window's template in which a part is defined. For parts that were created by code, returns the line of the
    /// part that contains them.
    /// </summary>
    static TemplatePlace? PlaceOf(SceneObject? part)
    {
        while (part is { Place: null })
            part = part.Parent;
        return part?.Place;
    }

    static void Step()
    {
        for (var i = 0; i < Frames; i++)
            GameLoop.Step();
    }
}
