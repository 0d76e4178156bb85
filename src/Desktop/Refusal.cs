namespace Desktop;

/// <summary>The game can't do what it was asked for. The message says so in one line, with the cure.</summary>
sealed class Refusal(string message) : Exception(message);
