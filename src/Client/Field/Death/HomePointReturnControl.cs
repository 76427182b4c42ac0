/// <summary>
/// Controls the dialog in which dead players choose where to revive. The type of dialog depends on the map, and the time to answer is
/// limited.
/// </summary>
public abstract class HomePointReturnControl : Component
{
    protected HomePointReturnDialog dialog { get; private set; } = null!;
    protected float remainTime { get; private set; }
    protected Action<NetManager.ReturnType> returnAction { get; private set; } = null!;

    protected virtual string titleText => StringTable.GetStringTable(StringTable.TableData.ReviveDialogUI1);
    protected virtual int waitTime => constants.eachFieldReviveMode ? fieldElement?.reviveWaitTime ?? 0 : constWaitTime;
    protected abstract int constWaitTime { get; }
    protected virtual FieldElement? fieldElement => SceneManager.inst.currentField;

    protected static ConstData constants => GlobalResources.instance.constData;

    /// <summary>Opens the dialog for dead players. Destroying the object of the returned control closes it.</summary>
    public static HomePointReturnControl CreateDialog(Action<NetManager.ReturnType> in_action)
    {
        var dialog = UIUtil.CreatePanelUI<HomePointReturnDialog>("GELM/ReturnHomePointDialog/HomePointReturnDialog", CanvasManager.Layer.DeadDialog);
        var control = (HomePointReturnControl)Activator.CreateInstance(GetControlType())!;
        control.dialog = dialog;
        control.returnAction = in_action;
        dialog.Object.Add(control);
        control.Init();
        return control;
    }

    protected virtual void Init()
    {
        remainTime = waitTime;
        dialog.titleText.Value = titleText;
        dialog.messageText.Object.Active = false;
        dialog.buttonsRoot.Active = false;
        UpdateRemainTimeText();
    }

    // The countdown for the answer pauses while another window covers the dialog.
    protected override void OnUpdate()
    {
        if (!PlayerController.inst.isDead)
        {
            Exit();
            return;
        }
        if (!UIUtil.IsVisible(dialog))
            return;
        remainTime -= (float)Clock.Delta;
        if (remainTime < 0)
            OnWaitTimeOver();
        else
            UpdateRemainTimeText();
    }

    protected virtual void UpdateRemainTimeText() => dialog.remainTimeText.Value = GetRemainTimeText(remainTime);

    protected abstract string GetRemainTimeText(float remainTime);

    protected static string GetRemainTimeText(StringTable.TableData text, float remainTime) =>
        StringTable.GetStringTable(text, $" <color=#ff4444>{(int)remainTime}</color> ");

    protected virtual void Exit() => Object.Destroy();

    protected virtual void OnWaitTimeOver() => Exit();

    protected void ShowButtons(StringTable.TableData revive, Action onRevive, StringTable.TableData goHome, Action onReturn)
    {
        dialog.itemBuyButtonText.Value = StringTable.GetStringTable(revive);
        dialog.itemBuyButton.OnClick.Add(onRevive);
        dialog.returnButtonText.Value = StringTable.GetStringTable(goHome);
        dialog.returnButton.OnClick.Add(onReturn);
        dialog.buttonsRoot.Active = true;
    }

    protected void Answer(NetManager.ReturnType answer)
    {
        returnAction(answer);
        Exit();
    }

    /// <summary>Type of the dialog that dead players see on the current map.</summary>
    public static Type GetControlType()
    {
        var field = SceneManager.inst.currentField;
        return constants.eachFieldReviveMode ? TypeByField(field) : GameSystem.inst.dungeonController?.returnControl ?? TypeByEvent(field);
    }

    static Type TypeByField(FieldElement? field) => field switch
    {
        not { isRevive: true } => typeof(HomePointReturnControl_AutoReturn_Server),
        { reviveItemMo: < 1 } => typeof(HomePointReturnControl_AutoRevive_Server),
        _ => typeof(HomePointReturnControl_ManualRevive_Item),
    };

    static Type TypeByEvent(FieldElement? field)
    {
        var isTeamEvent = LumoEventMenuManager.isRunning;
        return field switch
        {
            _ when isTeamEvent && PlayerController.inst.eventstaff_type <= 0 => typeof(HomePointReturnControl_AutoReturn_Server),
            _ when isTeamEvent || field is { field_type: FieldType.WvW } => typeof(HomePointReturnControl_AutoRevive_Server),
            { field_rule: FieldVsRule.PvP, field_type: not FieldType.OfficialPvP } => typeof(HomePointReturnControl_ManualRevive_PvP),
            { is_revive: true } => typeof(HomePointReturnControl_ManualRevive_Item),
            _ => typeof(HomePointReturnControl_Unrevive),
        };
    }
}
