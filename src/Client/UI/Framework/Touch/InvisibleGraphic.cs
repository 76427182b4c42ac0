/// <summary>An invisible area that reacts to touches and clicks.</summary>
public class InvisibleGraphic : HitArea;
