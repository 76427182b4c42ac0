/// <summary>What a dead player is asked. So far it can only go home.</summary>
public class HomePointReturnControl : Component
{
    /// <summary>The kind of question that the current field asks.</summary>
    public static Type GetControlType() => typeof(HomePointReturnControl);

    /// <summary>Opens the question; destroying the object of its control closes it.</summary>
    public static HomePointReturnControl CreateDialog(Action<NetManager.ReturnType> in_action) =>
        OkDialog.Create(_ => in_action(NetManager.ReturnType.Return), StringTable.GetStringTable(StringTable.TableData.ReviveDialogUI1),
            StringTable.GetStringTable(StringTable.TableData.ReviveDialogUI22), StringTable.GetStringTable(StringTable.TableData.ReviveDialogUI6),
            layer: CanvasManager.Layer.DeadDialog).Object.Add<HomePointReturnControl>();
}

/// <summary>The question that offers an item with which the player gets up.</summary>
public sealed class HomePointReturnControl_ManualRevive_Item : HomePointReturnControl;
