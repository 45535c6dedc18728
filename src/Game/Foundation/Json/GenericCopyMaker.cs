using Newtonsoft.Json;

namespace TimerTools;

/// <summary>Makes a deep copy of a value through its JSON form.</summary>
public static class GenericCopyMaker<T>
{
    // Without this, a list that the constructor fills would get its items twice.
    private static readonly JsonSerializerSettings Settings = new()
    {
        ObjectCreationHandling = ObjectCreationHandling.Replace,
    };

    public static T GetDeepCopy(T objectToCopy) => (T)JsonConvert.DeserializeObject(
        JsonConvert.SerializeObject(objectToCopy), objectToCopy?.GetType() ?? typeof(T), Settings)!;
}
