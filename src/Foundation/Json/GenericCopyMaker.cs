namespace TimerTools;

/// <summary>Makes a deep copy of a value through its JSON form: it has the members that would be saved.</summary>
public static class GenericCopyMaker<T>
{
    public static T GetDeepCopy(T objectToCopy) =>
        (T)Json.Read(Json.Write(objectToCopy), objectToCopy?.GetType() ?? typeof(T))!;
}
