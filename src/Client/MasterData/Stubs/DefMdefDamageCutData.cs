/// <summary>
/// Create returns false without reading any damage cut values.
/// </summary>
public sealed class DefMdefDamageCutData : DataAbstract<DefMdefDamageCutElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class DefMdefDamageCutElement;
