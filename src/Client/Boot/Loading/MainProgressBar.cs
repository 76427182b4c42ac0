/// <summary>Bar for the overall progress. It always shows at least a small part, so that the game does not seem to stand still.</summary>
public sealed class MainProgressBar : ProgressBar
{
    const float Least = 0.01f;

    float prevValue;

    public override bool SetProgressValue(float value)
    {
        value = float.IsNaN(value) ? Least : Math.Clamp(value, Least, 1);
        if (value == prevValue)
            return false;
        prevValue = value;
        return base.SetProgressValue(value);
    }
}
