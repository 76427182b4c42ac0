/// <summary>An area that can be touched and shows nothing.</summary>
public class InvisibleGraphic : HitArea;
