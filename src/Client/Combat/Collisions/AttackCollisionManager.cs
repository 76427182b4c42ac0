/// <summary>Manages the hitboxes of one character's attacks, or of all traps on a map.</summary>
public sealed class AttackCollisionManager : IDisposable
{
    const long createCountLoop = 100_000_000;

    static long createCount;

    public AttackCollisionManager()
    {
        createNo = createCount;
        createCount = createCount == createCountLoop ? 0 : createCount + 1;
    }

    /// <summary>Groups of hitboxes, in the order of their creation.</summary>
    public LinkedList<AttackCollisionGroupInstance> collisionGroupList { get; } = [];

    /// <summary>ID of this manager. Managers take turns to update, in the order of their IDs.</summary>
    public long createNo { get; }

    /// <summary>Raised for each enemy that is hit.</summary>
    public GameEvent<FieldPlayerController> onHitEvent { get; } = new();

    /// <summary>Number of frames between two checks for new hitboxes and for hits.</summary>
    public static int updateIntervalFrame =>
        GlobalResources.instance.constData.updateCollisionFrameRate is > 0 and var rate ? Math.Max(Clock.FrameRate / rate, 1) : 1;

    public void AddAttackCollisionGroup(AttackCollisionGroupInstance group) => collisionGroupList.AddLast(group);

    /// <summary>Updates all hitboxes; called once per frame.</summary>
    public void Update()
    {
        if (collisionGroupList.Count == 0)
            return;
        var interval = updateIntervalFrame;
        var isTurn = Clock.Frame % interval == createNo % interval;
        for (var node = collisionGroupList.First; node is not null;)
        {
            var at = node;
            var group = node.Value;
            node = node.Next;
            if (isTurn)
                group.Update(this);
            else
                group.UpdateOnly();
            // A hit may end all attacks and empty this list during the update, so check that the group is still in the list.
            if (group.IsDestroyed && at.List is not null)
                collisionGroupList.Remove(at);
        }
    }

    /// <summary>Ends all attacks. The manager can be used again afterwards.</summary>
    public void Dispose()
    {
        foreach (var group in collisionGroupList)
            group.Dispose();
        collisionGroupList.Clear();
    }
}
