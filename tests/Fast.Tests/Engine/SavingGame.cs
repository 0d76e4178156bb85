namespace Engine.Tests;

/// <summary>Saves without a pause until it is killed. <see cref="PreferencesTests"/> starts it as a separate process.</summary>
static class SavingGame
{
    public const string Key = "1 key used", Notes = "2 notes", Door = "3 door open";

    static void Main(string[] args)
    {
        if (args is not ["save"]) return;
        using var preferences = new Preferences(Preferences.UserFolder);
        string notes = new('x', 200_000);                       // long enough to be killed in the middle
        for (int n = preferences.GetInt(Key) + 1; ; n++)
        {
            preferences.SetInt(Key, n);
            preferences.SetText(Notes, n + notes);
            preferences.SetInt(Door, n);
            preferences.Commit();
            Console.WriteLine(n);
        }
    }
}
