// What starts a lesson.
public partial class TutorialActionElement
{
    public enum TriggerType { None, NpcTalk, AreaIn, TutorialEnd, QuestAccept, QuestReport, NpcAreaIn, FieldIn, AchieveClear }

    /// <summary>One that never comes.</summary>
    public class Trigger
    {
        public TriggerType triggerType { get; private set; }

        public static Trigger Create(TriggerType type, string[] parameters)
        {
            Trigger made = type switch
            {
                TriggerType.NpcTalk => new NpcTalkTrigger { npcNo = Number(parameters, 0) },
                TriggerType.TutorialEnd => new TutorialEndTrigger { tutorialNo = Number(parameters, 0) },
                TriggerType.QuestAccept => new QuestAcceptTrigger { questNo = Number(parameters, 0) },
                TriggerType.QuestReport => new QuestReportTrigger { questNo = Number(parameters, 0) },
                TriggerType.FieldIn => new FieldInTrigger { fieldNo = Number(parameters, 0) },
                TriggerType.AchieveClear => new AchieveClearTrigger { achieveNo = Number(parameters, 0) },
                TriggerType.NpcAreaIn => parameters.Length < 2 ? new NpcAreaInTrigger()
                    : new NpcAreaInTrigger { npcNo = Number(parameters, 0), areaRadius = Metres(parameters[1]) },
                TriggerType.AreaIn => parameters.Length < 5 ? new AreaInTrigger { fieldNo = Number(parameters, 0) }
                    : new AreaInTrigger
                    {
                        fieldNo = Number(parameters, 0),
                        centerPosition = new(Metres(parameters[1]), Metres(parameters[2]), Metres(parameters[3])),
                        areaRadius = Metres(parameters[4]),
                    },
                _ => new(),
            };
            if (made.GetType() != typeof(Trigger))
                made.triggerType = type;
            return made;
        }
    }

    public sealed class NpcTalkTrigger : Trigger
    {
        public int npcNo { get; init; }
    }

    public sealed class AreaInTrigger : Trigger
    {
        public int fieldNo { get; init; }
        public Vector3 centerPosition { get; init; }
        public float areaRadius { get; init; }
    }

    public sealed class TutorialEndTrigger : Trigger
    {
        public int tutorialNo { get; init; }
    }

    public sealed class QuestAcceptTrigger : Trigger
    {
        public int questNo { get; init; }
    }

    public sealed class QuestReportTrigger : Trigger
    {
        public int questNo { get; init; }
    }

    public sealed class NpcAreaInTrigger : Trigger
    {
        public int npcNo { get; init; }
        public float areaRadius { get; init; }
    }

    public sealed class FieldInTrigger : Trigger
    {
        public int fieldNo { get; init; }
    }

    public sealed class AchieveClearTrigger : Trigger
    {
        public int achieveNo { get; init; }
    }
}
