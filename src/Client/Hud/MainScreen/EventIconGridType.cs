/// <summary>Positions on the main screen for the icons of events.</summary>
public enum EventIconGridType
{
    Sale,
    Convenience,
    Room,
}
