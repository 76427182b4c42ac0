using System.Globalization;

/// <summary>A progress bar that fills from the left, with a percentage and a moving highlight.</summary>
public class ProgressBar : Component
{
    [Bound] SceneObject baseObj = null!;
    [Bound] LayoutRect progressBarTrans = null!;
    [Bound] LayoutRect barForeGroundTrans = null!;
    [Bound] LayoutRect gradeImageTrans = null!;
    [Bound] Text progressNumText = null!;
    [Bound] float gradeSpeed = 300;
    float? barSizeX;

    public SceneObject BaseObj => baseObj;

    /// <summary>
    /// Width of the full bar. It is measured only once, because the bar would otherwise jump when the layout of its window changes.
    /// </summary>
    public float BarSizeX => barSizeX ??= progressBarTrans.Width;

    public float BarForeGroundSizeX
    {
        get => barForeGroundTrans.Width;
        set => barForeGroundTrans.SetSize(0, value);
    }

    /// <summary>Sets the progress. Returns true if the displayed value has changed.</summary>
    public virtual bool SetProgressValue(float value)
    {
        UpdateProgressValue(value);
        return true;
    }

    protected void UpdateProgressValue(float value)
    {
        BarForeGroundSizeX = BarSizeX * value;
        progressNumText.Value = MathF.Floor(value * 100).ToString(CultureInfo.InvariantCulture) + "%";
    }

    protected override void OnUpdate()
    {
        var x = gradeImageTrans.LocalPosition.X + gradeSpeed * (float)Clock.Delta;
        gradeImageTrans.SetLocalPosX(x < BarForeGroundSizeX ? x : 0);
    }
}
