public partial class CommonUtil
{
    /// <summary>Moves running animations to a point in time, or to their end.</summary>
    public static void SeekToAnimations(IEnumerable<Animator?>? components, float? time = null)
    {
        foreach (var component in components ?? [])
            SeekToAnimation(component, time);
    }

    public static void SeekToAnimation(Animator? component, float? time = null)
    {
        if (!component.Exists())
            return;
        foreach (var state in component.States)
        {
            if (state.IsPlaying)
                state.Time = time ?? state.Length;
        }
    }

    /// <summary>Creates a random bright colour.</summary>
    public static Color GenerateRandomColor()
    {
        var hue = GameRandom.Range(0f, 1f);
        var saturation = GameRandom.Range(0.7f, 1f);
        var value = GameRandom.Range(0.6f, 1f);
        return new(Channel(5), Channel(3), Channel(1));

        float Channel(int shift)
        {
            var at = (shift + hue * 6) % 6;
            return value * (1 - saturation * Math.Clamp(MathF.Min(at, 4 - at), 0, 1));
        }
    }
}
