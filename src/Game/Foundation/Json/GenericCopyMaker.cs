using Newtonsoft.Json;

namespace TimerTools;

/// <summary>Copies a value with all that it holds, by way of its JSON form.</summary>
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
