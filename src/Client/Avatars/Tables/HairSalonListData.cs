/// <summary>
/// Base class of the tables with the options at hairdressers. Each table contains one kind of options, in the order of display.
/// </summary>
public abstract class HairSalonListData<T> : DataAbstract<T> where T : class, IHairSatonTypeElement
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    public T? Find(int id) => FindInternal(option => option.ID == id);
}

public sealed class HairSalonTypeListData : HairSalonListData<HairSalonTypeListElement>;
public sealed class HairSalonColorListData : HairSalonListData<HairSalonColorListElement>;
public sealed class HairSalonFaceListData : HairSalonListData<HairSalonFaceListElement>;
public sealed class HairSalonSkinColorListData : HairSalonListData<HairSalonSkinColorListElement>;
