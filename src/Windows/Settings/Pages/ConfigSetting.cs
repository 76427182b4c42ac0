using System.Collections;
using System.Globalization;

namespace Config;

/// <summary>
/// Settings while the player edits them: a copy of each group, and the pages that show them. Changes take effect when they are saved,
/// except those of the music, which are heard at once.
/// </summary>
public sealed partial class ConfigSetting(bool fromTitle) : IDisposable
{
    public class EditPadSelectEvent : GameEvent<PadInput.ActionType, int>;

    static readonly Func<ConfigEditableType> alwaysEditFunc = () => ConfigEditableType.Ok;

    readonly GraphicConfig graphicConfig = new();
    readonly ControlConfig controlConfig = new();
    readonly MainUIConfig mainUIConfig = new();
    readonly SoundConfig soundConfig = new();
    readonly VoiceConfig voiceConfig = new();
    readonly UISoundConfig uiSoundConfig = new();
    readonly UIConfig uiConfig = new();
    readonly NotifyConfig notifyConfig = new();
    readonly EtcConfig etcConfig = new();
    readonly AutoPlayConfig autoPlayConfig = new();

    // Keeps its own reference to the chat phrases, because the settings are saved even after the game system has been destroyed.
    readonly FixedChatMessageList phrases = GameSystem.inst.fixedChatMessageList;

    int shortcutSlotMin;
    string[] shortcutSlotLabels = [];

    public bool fromTitle { get; } = fromTitle;

    /// <summary>The pages in the order of their tabs.</summary>
    public ConfigPage[] data { get; private set; } = [];
    public ConfigPage graphicPage { get; private set; } = null!;
    public ConfigPage soundPage { get; private set; } = null!;
    public ConfigPage controlPage { get; private set; } = null!;
    public ConfigPage padEditPage { get; private set; } = null!;
    public ConfigPage uiPage { get; private set; } = null!;
    public ConfigPage notifyPage { get; private set; } = null!;
    public ConfigPage chatPage { get; private set; } = null!;
    public ConfigPage minimapPage { get; private set; } = null!;
    public ConfigPage autoPlayPage { get; private set; } = null!;
    public ConfigPage screenshotPage { get; private set; } = null!;
    public ConfigPage systemPage { get; private set; } = null!;

    public int shortcutPageMax { get; private set; }
    public string[] fixedMessages { get; private set; } = [];

    public GameEvent onClickDefault { get; } = new();
    public GameEvent onClickClearCache { get; } = new();
    public GameEvent onClickPadDefault { get; } = new();

    /// <summary>Raised when the player wants to choose a voice. The callback updates the row with the new voice.</summary>
    public GameEvent<Action> onClickVoice { get; } = new();

    /// <summary>Raised when the player wants to change a key, with the action and the index of the key.</summary>
    public EditPadSelectEvent onClickPadEdit { get; } = new();

    static SceneManager Live => SceneManager.inst;

    /// <summary>Builds one page per frame, so that the game does not stutter.</summary>
    public IEnumerator Load()
    {
        var slotMax = 0;
        yield return CommonApi.GetShortcutPageMax((pages, slots) => (shortcutPageMax, slotMax) = (pages, slots), GameSystem.inst);
        shortcutSlotMin = GlobalResources.instance.constData.shortcutSlotMax;
        // If the server does not answer, at least one page of the skill bar can be chosen.
        shortcutPageMax = Math.Max(1, shortcutPageMax);
        shortcutSlotLabels = Numbers(shortcutSlotMin, Math.Max(1, slotMax - shortcutSlotMin + 1));
        fixedMessages = [.. phrases.data];
        yield return null;
        graphicPage = GetGraphicPage();
        yield return null;
        soundPage = GetSoundPage();
        yield return null;
        controlPage = GetControlPage();
        yield return null;
        padEditPage = GetPadPage();
        yield return null;
        uiPage = GetUIPage();
        yield return null;
        notifyPage = GetNotifyPage();
        yield return null;
        chatPage = GetChatPage();
        yield return null;
        minimapPage = GetMinimapPage();
        yield return null;
        autoPlayPage = GetAutoPlayPage(autoPlayConfig);
        yield return null;
        screenshotPage = GetScreenshotPage();
        yield return null;
        systemPage = GetSystemPage();
        yield return null;
        data = [graphicPage, soundPage, controlPage, uiPage, notifyPage, chatPage, minimapPage, autoPlayPage, screenshotPage, systemPage, padEditPage];
    }

    static string[] Numbers(int first, int count) =>
        [.. Enumerable.Range(first, count).Select(number => number.ToString(CultureInfo.InvariantCulture))];
}
