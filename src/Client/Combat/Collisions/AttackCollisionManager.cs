/// <summary>The volumes of running attacks of one character, or of the traps of a field.</summary>
public sealed class AttackCollisionManager : IDisposable
{
    const long createCountLoop = 100_000_000;

    static long createCount;

    public AttackCollisionManager()
    {
        createNo = createCount;
        createCount = createCount == createCountLoop ? 0 : createCount + 1;
    }

    /// <summary>In the order in which they were made.</summary>
    public LinkedList<AttackCollisionGroupInstance> collisionGroupList { get; } = [];

    /// <summary>Managers take turns by their numbers.</summary>
    public long createNo { get; }

    /// <summary>Raised for every enemy that one of them hits.</summary>
    public GameEvent<FieldPlayerController> onHitEvent { get; } = new();

    /// <summary>In one frame of how many new volumes come and hits are looked for.</summary>
    public static int updateIntervalFrame =>
        GlobalResources.instance.constData.updateCollisionFrameRate is > 0 and var rate ? Math.Max(Clock.FrameRate / rate, 1) : 1;

    public void AddAttackCollisionGroup(AttackCollisionGroupInstance group) => collisionGroupList.AddLast(group);

    /// <summary>Runs once a frame.</summary>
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
            // A hit may have ended all of them.
            if (group.IsDestroyed && at.List is not null)
                collisionGroupList.Remove(at);
        }
    }

    /// <summary>Ends all of them; the next skill may make new ones.</summary>
    public void Dispose()
    {
        foreach (var group in collisionGroupList)
            group.Dispose();
        collisionGroupList.Clear();
    }
}
