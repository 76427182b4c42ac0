using static PadInput.ActionType;
using static StringTable;
using static StringTable.TableData;

namespace Config;

public sealed partial class ConfigSetting
{
    static readonly PadInput.ActionType[] MenuKeys =
    [
        Submit, Cancel, Menu, Pause, CursorRight, CursorLeft, CursorUp, CursorDown, PreviewRotateRight, PreviewRotateLeft, PreviewMoveUp,
        PreviewMoveDown, PreviewZoomIn, PreviewZoomOut, PreviewReset, OpenChatWindow, AutoGuideSwitch, AutoHuntSwitch,
        OpenBag, OpenMap, OpenQuests, OpenSkills,
    ];

    static readonly PadInput.ActionType[] FieldKeys =
    [
        Talk, ShortCutChange, Fire1, Fire2, Fire3, Fire4, Fire5, Fire6, Fire7, MoveRight, MoveLeft, MoveUp, MoveDown,
        CameraRight, CameraLeft, CameraUp, CameraDown, CameraMoveForward, ZoomIn, ZoomOut,
    ];

    static readonly PadInput.ActionType[] WayBack = [Submit, Menu, CursorRight, CursorLeft, CursorUp, CursorDown];

    /// <summary>
    /// Page for one key of an action: a test of the key, and a button to remove it. It changes the keys in use, not a copy.
    /// </summary>
    public ConfigPage GetPadDetailPage(Action closeAction, PadInput.ActionType editAction, int index)
    {
        var input = PadInput.GetAssign(editAction, index);
        return new($"{PadInput.GetActionName(editAction)} ({PadInput.GetButtonName(editAction, index)})",
        [
            new ConfigElement_InputKeyTest(() => input, alwaysEditFunc, GetStringTable(PadConfigUI55)),
            .. input is InputController.InputSource_Axis axis ? AxisRows(axis) : [],
            .. IsNeeded(editAction, index) ? Array.Empty<IConfigElement>() : [Press(PadConfigUI56, Common_Execute_Title, () =>
            {
                PadInput.RemoveAssign(editAction, index);
                closeAction();
            })],
        ]);
    }

    // Whether this is the last key with which the device in use can do something that leads back to this page. Without a key for OK, for
    // example, players could not even press "Add a key".
    static bool IsNeeded(PadInput.ActionType action, int index) => WayBack.Contains(action) && IsInHand(action, index) && !IsInHand(action, 1 - index);

    static bool IsInHand(PadInput.ActionType action, int index) =>
        PadInput.GetAssign(action, index) is { } source && source is InputController.InputSource_Key != PadInput.inst.isPadUsed;

    static IConfigElement[] AxisRows(InputController.InputSource_Axis axis) =>
    [
        new ConfigElement_Slider(value => axis.threshold = value, () => axis.threshold, alwaysEditFunc,
            GetStringTable(PadConfigUI54), GetStringTable(OptionGraphicSettingUI8), GetStringTable(OptionGraphicSettingUI6)),
        Switch(PadConfigUI58, () => axis.negative, on => axis.negative = on),
    ];

    ConfigPage GetPadPage() => new(GetStringTable(OptionMenuUI11),
    [
        Heading(PadConfigUI2), .. MenuKeys.Select(CreateKeyConfig),
        Heading(PadConfigUI5), .. FieldKeys.Select(CreateKeyConfig),
        new ConfigElement_Space(alwaysEditFunc, 1),
        Press(PadConfigUI37, Common_Execute_Title, onClickPadDefault.Raise),
    ], UiWindowNameEnum.OptionSelectWindow) { iconName = "set-keys" };

    // A row with all keys of an action, and an empty button to add another one while there is room.
    ConfigElement_MultiButton CreateKeyConfig(PadInput.ActionType action)
    {
        return new(index => onClickPadEdit.Raise(action, index), Names, alwaysEditFunc, PadInput.GetActionName(action));

        string[] Names()
        {
            var names = new List<string>();
            while (names.Count < PadInput.MaxButtonAssignCount && PadInput.GetAssign(action, names.Count) is not null)
                names.Add(PadInput.GetButtonName(action, names.Count) ?? "?");
            if (names.Count < PadInput.MaxButtonAssignCount)
                names.Add(GetStringTable(PadConfigUI57));
            return [.. names];
        }
    }
}
