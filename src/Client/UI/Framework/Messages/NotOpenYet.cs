/// <summary>Tells the player, in one way everywhere, that a part of the game is still closed.</summary>
public static class NotOpenYet
{
    public static void Tell(string what)
    {
        Log.Info("hud", $"Not there yet: {what}.");
        FadingNotice.Show("GELM/Common/ClosedNotice", StringTable.DoorIsClosed, seconds: 3);
    }
}
