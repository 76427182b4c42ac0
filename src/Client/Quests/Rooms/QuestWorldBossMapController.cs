using System.Collections;
using System.Runtime.CompilerServices;
using static PvController;
using static StringTable.TableData;

/// <summary>Runs the fight against a world boss. It begins as soon as one player is there, and may lead on to the next boss.</summary>
public sealed class QuestWorldBossMapController : QuestRoomController
{
    const float LabelHeight = 2.5f;

    public override RoomType roomType => RoomType.QuestWorldBoss;

    // Hides the remaining time, which the base class would show once the fight has begun.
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
            // The room's leader starts the fight at once; all others wait for that.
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
