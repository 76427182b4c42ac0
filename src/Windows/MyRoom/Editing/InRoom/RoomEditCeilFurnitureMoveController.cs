using System.Collections;
using System.Runtime.CompilerServices;
using FurnitureControl;
using GuildRoomEdit;
using static FurnitureData;
using static RoomEditFurnitureMoveDialog;

/// <summary>
/// Menu for a piece of furniture that was tapped in the room. After each command it appears again, until it is closed or the piece is
/// removed.
/// </summary>
public sealed class RoomEditCeilFurnitureMoveController : UIPanelControl
{
    IRoomEditData param = null!;
    Action resultAction = null!;

    FurnitureObject? chosen => param.selectFurniture;

    [ModuleInitializer]
    internal static void Register() => FurnitureSensor.OpenMenu = (resultAction, param) => Create(resultAction, param).Object;

    public static RoomEditCeilFurnitureMoveController Create(Action resultAction, IRoomEditData param)
    {
        var menu = new SceneObject("RoomEditFurnitureMoveController").Add<RoomEditCeilFurnitureMoveController>();
        menu.resultAction = resultAction;
        menu.param = param;
        // Hides the player's character, so that it does not stand in front of the furniture.
        PlayerController.inst.is_camera_man = true;
        menu.StartTask(menu.MenuTask);
        return menu;
    }

    // Shows the character again when the menu closes, even if it closes without its button, for example when the player taps a
    // notification.
    protected override void OnDestroy()
    {
        if (PlayerController.inst.Exists())
            PlayerController.inst.is_camera_man = false;
        resultAction();
    }

    IEnumerator MenuTask()
    {
        for (var result = Result.Move; result != Result.Close && chosen.Exists();)
        {
            yield return CommonUtilBase.WhileConnecting(param.Update());
            if (!chosen.Exists())
                break;
            result = Result.Close;
            // Only furniture on the floor can be moved. Pieces on walls, ceiling or other furniture have fixed spots.
            var canMove = chosen is { on_pedestal: false, furniture_element: { } row }
                && (row.placement_category & (PlacementCategory.kCeiling | PlacementCategory.kWall)) == 0;
            yield return RoomEditFurnitureMoveDialog.Create(answer => result = answer, chosen.furniture_element?.name ?? "", chosen, canMove, chosen.location_count > 0);
            yield return result switch
            {
                Result.Move => MoveTask(),
                Result.Remove => FurnitureRemoval.Ask(param, chosen.furniture, () => result = Result.Close),
                Result.Accessory => Until.Gone(RoomEditAccGridSelectController.Create(param, null)),
                _ => null,
            };
        }
        Object.Destroy();
    }

    IEnumerator MoveTask()
    {
        param.sensor?.active_furniture = null;
        yield return Until.Gone(RoomEditFurnitureMovementUI.Create(_ => { }, param, chosen!.furniture));
        param.sensor?.active_furniture = chosen;
    }
}
