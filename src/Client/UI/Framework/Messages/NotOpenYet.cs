/// <summary>Tells the player that a part of the game is not available yet. All features use the same message.</summary>
public static class NotOpenYet
{
    public static void Tell(string what)
    {
        Log.Info("hud", $"Not there yet: {what}.");
        FadingNotice.Show("GELM/Common/ClosedNotice", StringTable.DoorIsClosed, seconds: 3);
    }
}
