using System.Runtime.CompilerServices;
using static PvController;

/// <summary>Runs a battle between players and monsters without a ranking. When the time is up, all players are taken out.</summary>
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
