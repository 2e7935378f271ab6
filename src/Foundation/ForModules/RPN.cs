/*
 * Evaluates arithmetic in two steps. PreOrderToPostOrder reorders the text so that each operator
 * stands behind its operands, holding operators back on a stack until their turn comes. Calculate
 * then runs through that queue with a stack of values, where an operator takes two and puts one
 * back. "(1+2)*3^2" becomes 1 2 + 3 2 ^ *, which gives 3 * 9 = 27.
 */
using System.Globalization;

namespace Valley.Foundation;

/// <summary>Works out an expression that stands in a text, such as "(1+2)*3^2".</summary>
public static class RPN
{
    private const string Operators = "+-*/%^";
    private const char Bottom = '#';

    private static readonly Dictionary<char, int> _priorities = new()
    {
        [Bottom] = -1, ['+'] = 0, ['-'] = 0, ['*'] = 1, ['/'] = 1, ['%'] = 1, ['^'] = 2,
    };

    /// <summary>
    /// Malformed text ends in a FormatException that names the expression, whichever step failed on
    /// it. Division by zero is no fault: doubles give infinity or NaN.
    /// </summary>
    public static double Calculate(string expression)
    {
        try
        {
            Stack<double> values = new();
            foreach (object token in PreOrderToPostOrder(expression))
            {
                if (token is not char op)
                {
                    values.Push(double.Parse((string)token, CultureInfo.InvariantCulture));
                    continue;
                }
                // The right operand was pushed last, so it comes off first; the other way round,
                // 8-3 would give -5.
                double right = values.Pop(), left = values.Pop();
                values.Push(Compute(left, right, op));
            }
            return values.Pop();
        }
        catch (Exception fault) when (fault is FormatException or InvalidOperationException or IndexOutOfRangeException)
        {
            throw new FormatException($"表达式格式不正确！{expression}", fault);
        }
    }

    /// <summary>Numbers as text, operators as characters, each operator behind its operands.</summary>
    public static Queue<object> PreOrderToPostOrder(string expression)
    {
        Queue<object> output = new();
        Stack<char> waiting = new([Bottom]);
        // A leading minus gets a zero to subtract from: "-2+3" is read as "0-2+3" and gives 1. An
        // empty text fails on this index, which Calculate turns into its FormatException.
        if (expression[0] == '-') expression = "0" + expression;
        for (int at = 0; at < expression.Length;)
        {
            char c = expression[at];
            if (c != '(' && c != ')' && !IsOperator(c))
            {
                // The first character is taken whatever it is, so the loop always moves on; a
                // stray letter is only refused when Calculate parses the token.
                int end = at + 1;
                while (end < expression.Length && (char.IsAsciiDigit(expression[end]) || expression[end] == '.')) end++;
                output.Enqueue(expression[at..end]);
                at = end;
                continue;
            }
            if (c == ')') CloseParenthesis(waiting, output);
            else
            {
                while (c != '(' && IsOperator(waiting.Peek()) && GoesFirst(waiting.Peek(), c)) output.Enqueue(waiting.Pop());
                // An opening parenthesis is pushed without taking anything out. It is no operator,
                // so it also stops later operators from reaching those beneath it.
                waiting.Push(c);
            }
            at++;
        }
        while (waiting.TryPop(out char left))
        {
            // A parenthesis that was never closed goes out here like an operator, and Calculate
            // then runs out of values on it.
            if (left != Bottom) output.Enqueue(left);
        }
        return output;
    }

    public static double Compute(double leftNum, double rightNum, char op) => op switch
    {
        '+' => leftNum + rightNum,
        '-' => leftNum - rightNum,
        '*' => leftNum * rightNum,
        '/' => leftNum / rightNum,
        '%' => leftNum % rightNum,
        '^' => Math.Pow(leftNum, rightNum),
        _ => 0,
    };

    public static bool IsOperator(char op) => Operators.Contains(op);

    public static bool IsLeftAssoc(char op) => op != '^' && IsOperator(op);

    /// <summary>
    /// At equal priority only left-associative operators let the waiting one out: 8-3-2 is (8-3)-2
    /// = 3, while 2^3^2 is 2^(3^2) = 512.
    /// </summary>
    private static bool GoesFirst(char waiting, char next) =>
        _priorities[next] < _priorities[waiting] || (IsLeftAssoc(next) && _priorities[next] == _priorities[waiting]);

    /// <summary>Without an opening one the bottom mark goes out too, and the calculation fails on it.</summary>
    private static void CloseParenthesis(Stack<char> waiting, Queue<object> output)
    {
        while (waiting.TryPop(out char op) && op != '(') output.Enqueue(op);
    }
}
