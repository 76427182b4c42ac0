/// <summary>Where an icon of an event stands on the main screen.</summary>
public enum EventIconGridType
{
    Sale,
    Convenience,
    Room,
}
