/// <summary>The own character shows an emotion; 0 ends it.</summary>
public sealed class EmotionRequest(int emotion_no, bool is_loop, int random_value) : RequestPacket
{
    public int emotion_no = emotion_no;
    public bool is_loop = is_loop;

    /// <summary>Lets everybody see the same effect.</summary>
    public int random_value = random_value;

    public override void Body(Codec c)
    {
        c.Skip(1);
        c.Bool(ref is_loop);
        c.I32(ref random_value);
        c.I32(ref emotion_no);
    }
}
