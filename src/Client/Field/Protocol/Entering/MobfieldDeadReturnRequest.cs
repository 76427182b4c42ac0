/// <summary>A dead player goes home, or gets up where it lies.</summary>
public sealed class MobfieldDeadReturnRequest(bool force_entrance) : RequestPacket
{
    /// <summary>Home.</summary>
    public bool force_entrance = force_entrance;

    public override void Body(Codec c) => c.Bool(ref force_entrance);
}
