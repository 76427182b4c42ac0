/*
 * Carries out the choice of a destination: opens an NPC's service, or moves the player to the
 * entrance of a map or to a spot in front of an NPC. Each path hides the menu first and shows it
 * again if the player declines or the trip fails. Both kinds of travel go through Go, which
 * requests the map change and watches for the arrival.
 */
using System.Collections;
using static GameConstants;
using static StringTable.TableData;

namespace GELM;

// Destinations of the Travel menu: a service, a map or an NPC.
public partial class ConvenienceListController
{
    /// <summary>Distance in metres at which players arrive in front of an NPC, facing the NPC.</summary>
    const float TalkDistance = 2;

    /// <summary>
    /// Go counts the player as arrived at this distance or nearer, so the landing need not be
    /// exact.
    /// </summary>
    const float ArrivedDistance = 1;

    IEnumerator UseNpc(NPCElement npc)
    {
        UIUtil.Visible(_contentView, false);
        // A service that ends without reporting a result closes the menu.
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
        // Entrance 0 is used for the map. If it has none, the player is sent to the zero position
        // with angle 0.
        var entrance = GlobalResources.instance.fieldEntranceData.Find(field.field_no, 0);
        if (isSure)
            yield return Go(field.field_no, entrance?.position ?? default, entrance?.angle ?? 0);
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
        // The npc cannot be null here, because only the dialog of the other branch sets isSure.
        // The half turn makes the player face the NPC: a direction of 270 gives (270 + 180) % 360
        // = 90.
        if (isSure)
            yield return Go(npc!.fieldNo, PlaceBefore(npc), (npc.directionY + 180) % 360);
        UIUtil.Visible(_contentView, true);
    }

    // Changing maps closes the menu by itself. If the map stays the same, the menu closes once the player has arrived.
    IEnumerator Go(int field, Vector3 place, float yaw)
    {
        var own = PlayerController.inst;
        own.autoGuideController.StopNode(false);
        CommonApi.MapChange(field, place, yaw);
        // If the player does not arrive before the deadline, the loop runs out and the caller
        // shows the menu again.
        for (var end = Clock.Now + GameConstants.TravelPatience; Clock.Now < end;)
        {
            yield return null;
            if (field != NetManager.inst.channelFieldNo || Vector3.Distance(own.Transform.Position, place) > ArrivedDistance)
                continue;
            own.Transform.Rotation = Angles.Yaw(yaw);
            own.playerCamera.ResetRotation();
            OnCloseWindow(WindowResult.Close);
        }
    }

    /// <summary>
    /// Goes TalkDistance along the direction the NPC faces. An NPC at (10, 0, 5) with direction 0
    /// gives (10, 0, 7).
    /// </summary>
    static Vector3 PlaceBefore(NPCElement npc) => npc.position + Vector3.Transform(Vector3.UnitZ * TalkDistance, Angles.Yaw(npc.directionY));
}
