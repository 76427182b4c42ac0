// An owner for tasks that belong to nothing else.
public class CoroutineManager : Component;
