using System.Runtime.CompilerServices;
using static PvController;

/// <summary>Such a room without a ranking: everybody goes home when the time is up.</summary>
public sealed class PvPvENormalController : PvPvEController
{
    public override RoomType roomType => RoomType.PvPvENormal;

    [ModuleInitializer]
    internal static void Register() => AddKind<PvPvENormalController>(PvpRoomMode.PvPvENormal);

    protected override void EndStateExec()
    {
        state = PvState.Non;
        ExitStart();
    }
}
