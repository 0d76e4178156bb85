namespace Desktop;

/// <summary>The game can't do what it was asked to. The message says why in one line, and what helps.</summary>
sealed class Refusal(string message) : Exception(message);
