/// <summary>Revives a dead player, at home or where they fell.</summary>
public sealed class MobfieldDeadReturnRequest(bool force_entrance) : RequestPacket
{
    /// <summary>Whether the player goes home.</summary>
    public bool force_entrance = force_entrance;

    public override void Body(Codec c) => c.Bool(ref force_entrance);
}
