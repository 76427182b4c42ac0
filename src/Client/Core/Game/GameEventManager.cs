/// <summary>Runs scheduled events, each in the first frame in which it is ready.</summary>
public sealed class GameEventManager : Component
{
    // Finished events leave an empty slot for reuse, so that new events can be added while others are running.
    readonly List<GameEventNodeAbstrace?> eventNodeList = [];

    public void ReserveEvent(GameEventNodeAbstrace? node)
    {
        if (node is null)
            return;
        var free = eventNodeList.IndexOf(null);
        if (free >= 0)
            eventNodeList[free] = node;
        else
            eventNodeList.Add(node);
    }

    public void Reset()
    {
        for (var i = 0; i < eventNodeList.Count; i++)
        {
            if (eventNodeList[i]?.resetOnChangeSecene == true)
                eventNodeList[i] = null;
        }
    }

    protected override void OnUpdate()
    {
        for (var i = 0; i < eventNodeList.Count; i++)
        {
            if (eventNodeList[i] is not { isFire: true } node)
                continue;
            try
            {
                node.EventAction();
            }
            finally
            {
                eventNodeList[i] = null;
            }
        }
    }

    public abstract class GameEventNodeAbstrace
    {
        public GameEventManager manager => SceneManager.gameEventManager;

        /// <summary>Whether the event is dropped when the player changes maps.</summary>
        public bool resetOnChangeSecene { get; protected set; }

        public bool isFire { get; protected set; }

        public abstract void EventAction();
    }
}
