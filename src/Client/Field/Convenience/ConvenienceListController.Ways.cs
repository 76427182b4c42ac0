using System.Collections;
using static GameConstants;
using static StringTable.TableData;

namespace GELM;

// Where the quick ways lead: to what somebody offers, to a field, to a person.
public partial class ConvenienceListController
{
    /// <summary>Who arrives stands so far in front of somebody, face to face.</summary>
    const float TalkDistance = 2;

    /// <summary>A server that does not let the player go says nothing.</summary>
    const float Patience = 10;

    IEnumerator UseNpc(NPCElement npc)
    {
        UIUtil.Visible(_contentView, false);
        var result = WindowResult.Close;
        yield return NPCController.ExecNpcBehaviorTask(answer => result = answer, npc, null);
        UIManager.MainUIVisible = false;
        if (result == WindowResult.Close)
            OnCloseWindow(result);
        else
            UIUtil.Visible(_contentView, true);
    }

    IEnumerator MoveToField(FieldElement field)
    {
        UIUtil.Visible(_contentView, false);
        var isSure = false;
        yield return YesNoDialog.Create(yes => isSure = yes, StringTable.GetStringTable(SystemMenuUI2),
            StringTable.GetStringTable(SystemMenuUI3, field.field_jname), DialogBase.BackgroundType.None);
        if (isSure)
            yield return Leave(() => CommonApi.MapChange(field.field_no));
        UIUtil.Visible(_contentView, true);
    }

    IEnumerator MoveToNpc(NPCElement? npc, string message)
    {
        UIUtil.Visible(_contentView, false);
        var isSure = false;
        if (npc is null)
            yield return OkDialog.Create(null, "", message, DialogBase.BackgroundType.None);
        else
            yield return YesNoDialog.Create(yes => isSure = yes, message, DialogBase.BackgroundType.None);
        if (isSure)
            yield return Leave(() => CommonApi.MapChange(npc!.fieldNo, PlaceBefore(npc), (npc.directionY + 180) % 360));
        UIUtil.Visible(_contentView, true);
    }

    // The change of the field closes the menu.
    static IEnumerator Leave(Action go)
    {
        PlayerController.inst.autoGuideController.StopNode(false);
        go();
        yield return new Seconds(Patience);
    }

    static Vector3 PlaceBefore(NPCElement npc) => npc.position + Vector3.Transform(Vector3.UnitZ * TalkDistance, Angles.Yaw(npc.directionY));
}
