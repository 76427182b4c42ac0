namespace LocalServer;

// Riding a mount. It is faster than walking, and continues in the next map if mounts are allowed there.
public sealed partial class Player
{
    const float MountedHaste = 0.4f;

    public void Mount(int no)
    {
        Character.Mount = no;
        Field.Show(this, this, new MountStartResponsePacket { result = ServerApiResult.GAMEAPIRESULT_OK, characterNo = Character.No, mountId = no });
        TellTraits();
    }

    public void Dismount()
    {
        Character.Mount = 0;
        Field.Show(this, this, new MountEndResponsePacket { result = ServerApiResult.GAMEAPIRESULT_OK, characterNo = Character.No });
        TellTraits();
    }
}
