public partial class GameSystem
{
    public CharacterListDatas charaListDatas { get; } = new();
}
