/// <summary>Bar for the progress of the current download. It is hidden between downloads.</summary>
public sealed class SubProgressBar : ProgressBar
{
    public override bool SetProgressValue(float value)
    {
        if (!Object.Active)
            return false;
        value = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
        BaseObj.Active = value > 0;
        return value > 0 && base.SetProgressValue(value);
    }
}
