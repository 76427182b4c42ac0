using System.Collections;

/// <summary>A kind of room that nobody runs yet: the player is told so, and can leave again.</summary>
static class ClosedRoom
{
    public static IEnumerator Enter(string what)
    {
        NotOpenYet.Tell(what);
        yield break;
    }
}
