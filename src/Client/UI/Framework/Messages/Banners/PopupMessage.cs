using System.Collections;

/// <summary>News of the day. A tap may take the player to somebody who knows more.</summary>
public sealed class PopupMessage : TweenMessageBase
{
    public readonly record struct Info(string message, int npcNo, Action? onFinishEvent);

    const float LongestTransfer = 10;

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
        if (npcNo == 0)
            yield break;
        if (GlobalResources.instance.npcData.Find(npcNo) is { } npc)
        {
            var wasVisible = UIManager.MainUIVisible;
            UIManager.MainUIVisible = false;
            YesNoDialog.Create(isYes =>
            {
                if (isYes)
                    TweenMessageManager.Instance.StartTask(NpcTransferTask(npc, wasVisible));
                else
                    UIManager.MainUIVisible = wasVisible;
            }, StringTable.GetStringTable(StringTable.TableData.PopupMessageUI1), StringTable.GetStringTable(StringTable.TableData.PopupMessageUI2, npc.name),
                DialogBase.BackgroundType.None);
        }
        OnFinish();
    }

    static IEnumerator NpcTransferTask(NPCElement npc, bool wasVisible)
    {
        CommonUtil.MapChangeForNpc(npc);
        // Arriving brings the main screen back. The server may refuse, and says nothing then.
        yield return new RealSeconds(LongestTransfer);
        if (wasVisible)
            UIManager.MainUIVisible = true;
    }
}
