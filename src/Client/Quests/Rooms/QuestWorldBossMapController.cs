using System.Collections;
using System.Runtime.CompilerServices;
using static PvController;
using static StringTable.TableData;

/// <summary>
/// Runs the fight against a world boss. It starts as soon as one player has arrived, and can continue with the next boss.
/// </summary>
public sealed class QuestWorldBossMapController : QuestRoomController
{
    const float LabelHeight = 2.5f;

    public override RoomType roomType => RoomType.QuestWorldBoss;

    // Do nothing. The base class would show the remaining time when the fight begins.
    protected override void OnFightBegin()
    {
    }

    protected override void Finish(PortalController exit)
    {
        if (m_quest is { nextRaidQuestId: > 0 } quest)
        {
            if (GlobalResources.instance.questData.Find(quest.nextRaidQuestId) is not null)
                Label(SceneManager.portalManager.AddNewGraidQuestNextPortal(quest.nextRaidPortalPosition, exit.m_toFieldNo, exit.m_toEntransNo,
                    quest.nextRaidQuestId), QuestMapUI7);
            Label(exit, QuestMapUI4);
        }
        base.Finish(exit);
    }

    [ModuleInitializer]
    internal static void Register() => AddKind<QuestWorldBossMapController>(PvpRoomMode.WorldBossQuest);

    protected override IEnumerator Init(PvpRoomDetailInfo detail)
    {
        ParticipantListSet(detail);
        waitMsg = StringTable.GetStringTable(QuestMapUI6);
        state = PvState.Playing;
        if (detail.waitTime_sec >= 1)
        {
            // The leader's client starts the fight immediately; all other players wait for this.
            state = PvState.Waiting;
            yield return PvpForceStart();
            if (state == PvState.Waiting)
                state = PvState.Create;
        }
        SetCountTime(Clock.Now, detail.waitTime_sec);
        RoomInfoUpdate(detail);
    }

    static void Label(PortalController portal, StringTable.TableData name)
    {
        portal.SetText(StringTable.GetStringTable(name));
        portal.m_DispNameTall = LabelHeight;
    }
}
