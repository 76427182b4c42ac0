// An area that can be touched and shows nothing.
public class InvisibleGraphic : HitArea;
