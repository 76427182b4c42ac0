namespace LocalServer;

// Riding is faster. The ride goes on in the next field if that lets riders in.
public sealed partial class Player
{
    const float MountedHaste = 0.4f;

    /// <summary>How fast it is, for players who did not see it mount.</summary>
    CommandPacket Pace => new("setBaseMoveSpeed", (int)Seat, Character.Mount != 0 ? MountedHaste : 0f);

    public void Mount(int no)
    {
        Character.Mount = no;
        Field.Show(this, this, new MountStartResponsePacket { result = ServerApiResult.GAMEAPIRESULT_OK, characterNo = Character.No, mountId = no });
        Field.Show(this, this, Pace);
    }

    public void Dismount()
    {
        Character.Mount = 0;
        Field.Show(this, this, new MountEndResponsePacket { result = ServerApiResult.GAMEAPIRESULT_OK, characterNo = Character.No });
        Field.Show(this, this, Pace);
    }
}
