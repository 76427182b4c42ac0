/// <summary>Runs a room in which players fight each other. There is none yet.</summary>
public static partial class PvController
{
    public enum PvState { Non, Create, Waiting, Stundby, Playing, End, ExitWait }
}
