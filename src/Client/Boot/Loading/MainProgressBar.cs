/// <summary>The progress of the whole. It never looks as if nothing had happened.</summary>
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
