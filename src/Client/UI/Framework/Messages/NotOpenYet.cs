/// <summary>Tells the player that a part of the game is still closed, in the same way everywhere.</summary>
public static class NotOpenYet
{
    public static void Tell(string what)
    {
        Log.Info("hud", $"Not there yet: {what}.");
        FadingNotice.Show("GELM/Common/ClosedNotice", StringTable.DoorIsClosed, seconds: 3);
    }
}
