/// <summary>Table of one kind of options at hairdressers, in the order of their lists.</summary>
public abstract class HairSalonListData<T> : DataAbstract<T> where T : class, IHairSatonTypeElement
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    public T? Find(int id) => FindInternal(option => option.ID == id);
}

public sealed class HairSalonTypeListData : HairSalonListData<HairSalonTypeListElement>;
public sealed class HairSalonColorListData : HairSalonListData<HairSalonColorListElement>;
public sealed class HairSalonFaceListData : HairSalonListData<HairSalonFaceListElement>;
public sealed class HairSalonSkinColorListData : HairSalonListData<HairSalonSkinColorListElement>;
