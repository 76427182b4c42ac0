/// <summary>Starts a gesture of the player's own character; gesture ID 0 ends the current gesture.</summary>
public sealed class EmotionRequest(int emotion_no, bool is_loop, int random_value) : RequestPacket
{
    public int emotion_no = emotion_no;
    public bool is_loop = is_loop;

    /// <summary>Random value that selects the gesture's opening effect, so that all clients show the same one.</summary>
    public int random_value = random_value;

    public override void Body(Codec c)
    {
        c.Skip(1);
        c.Bool(ref is_loop);
        c.I32(ref random_value);
        c.I32(ref emotion_no);
    }
}
