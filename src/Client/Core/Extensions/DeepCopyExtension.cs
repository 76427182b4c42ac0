/*
 * Makes ObjectCopier.Copy available as an extension method on values of any type.
 */
namespace SystemExtension.DeepCopy;

public static class Extension
{
    public static T DeepCopy<T>(this T target) => ObjectCopier.Copy(target);
}
