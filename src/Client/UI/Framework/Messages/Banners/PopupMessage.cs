using System.Collections;

/// <summary>Notice with news of the day. A tap may lead the player to an NPC who can tell more about it.</summary>
public sealed class PopupMessage : TweenMessageBase
{
    public readonly record struct Info(string message, int npcNo, Action? onFinishEvent);

    [Bound] Text text = null!;
    int npcNo;
    Action? onFinishEvent;

    public static bool IsPermit() =>
        IsQuiet() && UIManager.MainUIVisible
        && (!SceneManager.inst.Exists() || !SceneManager.inst.mapNamePlateObj.Exists())
        && (!GameSystem.inst.Exists() || !GameSystem.inst.nowWindowManager.Exists());

    public void SetMessage(Info info)
    {
        text.Value = info.message;
        npcNo = info.npcNo;
        onFinishEvent = info.onFinishEvent;
        Display(1, 3.5f);
    }

    protected override void OnFinish() => onFinishEvent?.Invoke();

    protected override IEnumerator OnClickTask()
    {
        // Ignores taps while the main screen is hidden. A window is open then, or the question whether to go to the NPC.
        if (npcNo == 0 || !UIManager.MainUIVisible)
            yield break;
        if (GlobalResources.instance.npcData.Find(npcNo) is { } npc)
        {
            UIManager.MainUIVisible = false;
            YesNoDialog.Create(isYes =>
            {
                UIManager.MainUIVisible = true;
                if (isYes)
                    CommonUtil.VisitNpc(npc);
            }, StringTable.GetStringTable(StringTable.TableData.PopupMessageUI1), StringTable.GetStringTable(StringTable.TableData.PopupMessageUI2, npc.name),
                DialogBase.BackgroundType.None);
        }
        OnFinish();
        Object.Destroy();
    }
}
