namespace Corvane.Utility.IdGeneration;

/// <summary>Numbers that are unique while the program runs. They are never saved.</summary>
public static class IdGenerator
{
    private static int _id;

    public static int GetNewId() => ++_id;
}
