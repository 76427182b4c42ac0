/// <summary>
/// Loads no faces: Create returns false without reading the bytes.
/// </summary>
public sealed class HairSalonFaceListData : DataAbstract<HairSalonFaceListElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class HairSalonFaceListElement;
