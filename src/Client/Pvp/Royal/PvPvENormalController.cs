using System.Runtime.CompilerServices;
using static PvController;

/// <summary>Runs a battle of players and monsters without a ranking: when the time is up, everybody is sent out.</summary>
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
