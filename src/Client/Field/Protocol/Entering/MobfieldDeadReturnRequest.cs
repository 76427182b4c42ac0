/// <summary>Revives a dead player, at the home point or at the place of death.</summary>
public sealed class MobfieldDeadReturnRequest(bool force_entrance) : RequestPacket
{
    /// <summary>Whether the player returns to the home point.</summary>
    public bool force_entrance = force_entrance;

    public override void Body(Codec c) => c.Bool(ref force_entrance);
}
