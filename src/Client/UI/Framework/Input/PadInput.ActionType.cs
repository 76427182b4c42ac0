// Actions that players can trigger by key or pad. The settings store them by name, so the names must not change.
public sealed partial class PadInput
{
    public enum ActionType
    {
        MoveRight, MoveLeft, MoveUp, MoveDown, Fire1, Fire2, Fire3, Fire4, Fire5, Fire6, Fire7, ShortCutChange,
        CameraRight, CameraLeft, CameraUp, CameraDown, CameraMoveForward, ZoomIn, ZoomOut, CursorRight, CursorLeft,
        CursorUp, CursorDown, Submit, Cancel, Menu, Pause, PreviewRotateRight, PreviewRotateLeft, PreviewMoveUp,
        PreviewMoveDown, PreviewZoomIn, PreviewZoomOut, PreviewReset, OpenChatWindow, AutoGuideSwitch, AutoHuntSwitch,
        OpenBag, OpenMap, OpenQuests, OpenSkills, Talk,
    }

    public enum ActionAxisType
    {
        MoveX, MoveY, CameraX, CameraY, CameraZoom, CursorX, CursorY, PreviewRotateX, PreviewMoveY, PreviewZoom,
    }

    public enum ActionStickType { Move, Camera, Cursor }

    public readonly record struct AxisPack(ActionType positive, ActionType negative);

    public readonly record struct StickPack(ActionAxisType x, ActionAxisType y);

    // Signs of the axes. For movement, camera and cursor, downwards is positive; for the preview, upwards is positive.
    static readonly Dictionary<ActionAxisType, AxisPack> axisMap = new()
    {
        [ActionAxisType.MoveX] = new(ActionType.MoveRight, ActionType.MoveLeft),
        [ActionAxisType.MoveY] = new(ActionType.MoveDown, ActionType.MoveUp),
        [ActionAxisType.CameraX] = new(ActionType.CameraRight, ActionType.CameraLeft),
        [ActionAxisType.CameraY] = new(ActionType.CameraDown, ActionType.CameraUp),
        [ActionAxisType.CameraZoom] = new(ActionType.ZoomOut, ActionType.ZoomIn),
        [ActionAxisType.CursorX] = new(ActionType.CursorRight, ActionType.CursorLeft),
        [ActionAxisType.CursorY] = new(ActionType.CursorDown, ActionType.CursorUp),
        [ActionAxisType.PreviewRotateX] = new(ActionType.PreviewRotateRight, ActionType.PreviewRotateLeft),
        [ActionAxisType.PreviewMoveY] = new(ActionType.PreviewMoveUp, ActionType.PreviewMoveDown),
        [ActionAxisType.PreviewZoom] = new(ActionType.PreviewZoomOut, ActionType.PreviewZoomIn),
    };

    static readonly Dictionary<ActionStickType, StickPack> stickMap = new()
    {
        [ActionStickType.Move] = new(ActionAxisType.MoveX, ActionAxisType.MoveY),
        [ActionStickType.Camera] = new(ActionAxisType.CameraX, ActionAxisType.CameraY),
        [ActionStickType.Cursor] = new(ActionAxisType.CursorX, ActionAxisType.CursorY),
    };

    static readonly Dictionary<ActionType, StringTable.TableData> ActionNames = new()
    {
        [ActionType.MoveRight] = StringTable.TableData.PadConfigUI44,
        [ActionType.MoveLeft] = StringTable.TableData.PadConfigUI45,
        [ActionType.MoveUp] = StringTable.TableData.PadConfigUI42,
        [ActionType.MoveDown] = StringTable.TableData.PadConfigUI43,
        [ActionType.ShortCutChange] = StringTable.TableData.PadConfigUI18,
        [ActionType.CameraRight] = StringTable.TableData.PadConfigUI48,
        [ActionType.CameraLeft] = StringTable.TableData.PadConfigUI49,
        [ActionType.CameraUp] = StringTable.TableData.PadConfigUI46,
        [ActionType.CameraDown] = StringTable.TableData.PadConfigUI47,
        [ActionType.CameraMoveForward] = StringTable.TableData.PadConfigUI41,
        [ActionType.ZoomIn] = StringTable.TableData.PadConfigUI15,
        [ActionType.ZoomOut] = StringTable.TableData.PadConfigUI16,
        [ActionType.CursorRight] = StringTable.TableData.PadConfigUI52,
        [ActionType.CursorLeft] = StringTable.TableData.PadConfigUI53,
        [ActionType.CursorUp] = StringTable.TableData.PadConfigUI50,
        [ActionType.CursorDown] = StringTable.TableData.PadConfigUI51,
        [ActionType.Submit] = StringTable.TableData.EnterUI1,
        [ActionType.Cancel] = StringTable.TableData.CancelUI1,
        [ActionType.Menu] = StringTable.TableData.PadConfigUI8,
        [ActionType.Pause] = StringTable.TableData.PadConfigUI40,
        [ActionType.PreviewRotateRight] = StringTable.TableData.PadConfigUI61,
        [ActionType.PreviewRotateLeft] = StringTable.TableData.PadConfigUI62,
        [ActionType.PreviewMoveUp] = StringTable.TableData.PadConfigUI59,
        [ActionType.PreviewMoveDown] = StringTable.TableData.PadConfigUI60,
        [ActionType.PreviewZoomIn] = StringTable.TableData.PadConfigUI63,
        [ActionType.PreviewZoomOut] = StringTable.TableData.PadConfigUI64,
        [ActionType.PreviewReset] = StringTable.TableData.PadConfigUI65,
        [ActionType.OpenChatWindow] = StringTable.TableData.PadConfigUI66,
        [ActionType.AutoGuideSwitch] = StringTable.TableData.PadConfigUI67,
        [ActionType.AutoHuntSwitch] = StringTable.TableData.PadConfigUI68,
        [ActionType.OpenBag] = StringTable.TableData.RenewalMainUI3,
        [ActionType.OpenQuests] = StringTable.TableData.RenewalMainUI22,
        [ActionType.OpenSkills] = StringTable.TableData.RenewalMainUI6,
    };
}
